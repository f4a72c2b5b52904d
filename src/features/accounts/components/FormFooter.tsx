import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { GlobalButton } from '#/components/GlobalButton';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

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
          <Text style={styles.text}>{elsewhere.question}</Text>
          <TouchableOpacity
            accessibilityRole="link"
            style={styles.touchArea}
            onPress={elsewhere.onPress}
          >
            <Text style={[styles.text, styles.link]}>{elsewhere.link}</Text>
          </TouchableOpacity>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { marginTop: 'auto', paddingBottom: ratioH(16) },
  // The button keeps its place from form to form.
  alone: { paddingBottom: ratioH(60) },
  button: { width: '100%', opacity: 1 },
  row: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center' },
  text: { fontSize: ratioW(14), lineHeight: ratioW(20) },
  touchArea: { paddingVertical: ratioW(12) },
  link: {
    ...Fonts.BeVietnamProSemiBold,
    color: CommonColors.jade_green,
    textDecorationLine: 'underline',
  },
});
