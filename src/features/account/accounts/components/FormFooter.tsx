import { StyleSheet, View } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

import { LINK_PADDING, TextLink } from './TextLink';

interface Props {
  text: string;
  isBusy: boolean;
  /** The form is filled in well enough to be sent. */
  isReady: boolean;
  onPress: () => void;
  /** Under the button: where else the learner may want to go. */
  elsewhere?: { question: string; link: string; onPress: () => void };
}

/** Sends the form. It stands at the bottom, above the keyboard. */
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
  // The button keeps its place from form to form.
  alone: { paddingBottom: ratioH(16) + ratioW(20) + 2 * LINK_PADDING },
  button: { width: '100%', opacity: 1 },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  text: { lineHeight: ratioW(20) },
});
