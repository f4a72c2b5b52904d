import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { GlobalButton } from '../buttons/GlobalButton';
import { PaleButton } from '../buttons/PaleButton';

interface Props {
  stop: string;
  stay: string;
  onStop: () => void;
  onStay: () => void;
  /** Set while a press on the button for staying is being handled. Blocks both buttons. */
  isBusy?: boolean;
  stopColors?: { background: string; text: string };
  /** Puts the button for staying above the one for stopping, which then has no background. */
  isStacked?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The two buttons below a question, usually whether to leave. The `stay` button stands out. */
export function StopOrStay({
  stop,
  stay,
  onStop,
  onStay,
  isBusy = false,
  isStacked = false,
  stopColors,
  style,
}: Props) {
  return (
    <View style={[styles.row, isStacked && styles.stack, style]}>
      <PaleButton
        isGrey
        text={stop}
        disabled={isBusy}
        numberOfLines={1}
        adjustsFontSizeToFit
        borderRadius={16}
        containerStyle={[
          styles.button,
          isStacked && [styles.wide, styles.plain],
          stopColors && { backgroundColor: stopColors.background },
        ]}
        wrapBtn={styles.fill}
        textStyle={[styles.stopText, stopColors && { color: stopColors.text }]}
        onPress={onStop}
      />
      <GlobalButton
        isLinear
        text={stay}
        isLoading={isBusy}
        numberOfLines={1}
        adjustsFontSizeToFit
        borderRadius={16}
        containerStyle={[styles.button, isStacked && styles.wide]}
        wrapBtn={styles.fill}
        onPress={onStay}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 16 },
  stack: { flexDirection: 'column-reverse', gap: 8 },
  wide: { width: ratioW(327) },
  plain: { backgroundColor: CommonColors.transparent },
  button: { width: ratioW(150), borderRadius: 16 },
  // Less padding than usual, so that the narrow buttons have room for their texts.
  fill: { paddingHorizontal: ratioW(8) },
  stopText: Fonts.BeVietnamProSemiBold,
});
