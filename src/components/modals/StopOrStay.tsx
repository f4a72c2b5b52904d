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
  /** Staying takes a while, and can't be called off any more. */
  isBusy?: boolean;
  stopColors?: { background: string; text: string };
  /** Staying stands above stopping, which is plain text then. */
  isStacked?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The two ways out of a sheet that asks whether to leave; staying is the one that stands out. */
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
  // Narrow buttons keep their room for the label.
  fill: { paddingHorizontal: ratioW(8) },
  stopText: Fonts.BeVietnamProSemiBold,
});
