import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { LINK_PADDING, TextLink } from './TextLink';

interface Props {
  text: string;
  isBusy: boolean;
  /** Whether the form can be sent. */
  isReady: boolean;
  onPress: () => void;
  /** A question with a link, below the button. */
  elsewhere?: { question: string; link: string; onPress: () => void };
}

/** The button that sends the form, at the bottom of the screen, above the keyboard. */
export function FormFooter({ text, isBusy, isReady, onPress, elsewhere }: Props) {
  return (
    <View style={[styles.footer, !elsewhere && styles.alone]}>
      <GlobalButton
        isLinear
        text={text}
        isLoading={isBusy}
        disabled={isBusy || !isReady}
        bgDisable={CommonColors.white1}
        disabledColor={CommonColors.gray11}
        colorLoading={CommonColors.jade_green}
        containerStyle={styles.button}
        onPress={onPress}
      />
      {elsewhere && (
        <View style={styles.row}>
          <Text size={14} style={styles.text}>
            {elsewhere.question}
          </Text>
          <TextLink isUnderlined text={elsewhere.link} onPress={elsewhere.onPress} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 'auto', paddingBottom: ratioH(16) },
  // Makes up for the missing link, so that the button is in the same place on every form.
  alone: { paddingBottom: ratioH(16) + ratioW(20) + 2 * LINK_PADDING },
  button: { width: '100%', opacity: 1 },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  text: { lineHeight: ratioW(20) },
});
