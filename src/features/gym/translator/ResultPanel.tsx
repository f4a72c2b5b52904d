/*
 * Shows a translation in a box that scrolls, above a button to hear it and one to copy it. It
 * keeps no state, so the parent decides through the props what is shown. During a translation, a
 * waiting text takes the place of the result and both buttons are disabled, so an outdated text
 * can't be heard or copied.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { showFailure } from '#/components/toasts/show-failure';
import { showSuccess } from '#/components/toasts/toast-facade';
import { copyText } from '#/platform/sharing/clipboard';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { panel } from './panel';

interface Props {
  /**
   * Treated as empty if it is missing.
   */
  text?: string;
  isTranslating: boolean;
  /**
   * Changes only the colour of the icon. The button still works during speech, so `onSpeak` must
   * be able to deal with a press then.
   */
  isSpeaking: boolean;
  /** Missing if the translation has no voice. */
  onSpeak?: () => void;
}

/**
 * Handles both outcomes, so a failed copy ends in a message and not in a rejected promise. That is
 * why the button can ignore the result.
 */
const copy = (text: string) =>
  copyText(text).then(
    () => showSuccess({ title: 'Đã copy!' }),
    () => showFailure({}),
  );

/** The English translation, with buttons to hear and copy it. */
export const ResultPanel = ({ text = '', isTranslating, isSpeaking, onSpeak }: Props) => (
  <View style={[panel.box, styles.box]}>
    <Text size={12} weight="semibold" style={panel.label}>
      TIẾNG ANH
    </Text>
    <ScrollView style={styles.scroll}>
      <Text
        selectable
        accessibilityLiveRegion="polite"
        style={[panel.text, isTranslating && styles.waiting]}
      >
        {isTranslating ? 'Đang dịch ... ' : text}
      </Text>
    </ScrollView>
    <View style={styles.buttons}>
      <Pressable
        label="Nghe"
        disabled={isTranslating || !onSpeak}
        style={[styles.button, (isTranslating || !onSpeak) && styles.pale]}
        onPress={onSpeak}
      >
        <Icon
          name="volume"
          size={ratioW(20)}
          color={isSpeaking ? CommonColors.orange : CommonColors.jade_green}
        />
      </Pressable>
      <Pressable
        label="Sao chép"
        disabled={isTranslating}
        style={[styles.button, isTranslating && styles.pale]}
        onPress={() => void copy(text)}
      >
        <Icon name="copy" size={ratioW(20)} color={CommonColors.jade_green} />
      </Pressable>
    </View>
  </View>
);

/**
 * The box and the scroll view may both shrink, so a long translation scrolls inside while the
 * buttons stay in view. Without growth, a short text leaves no gap above the buttons beyond the
 * minimum height of 44. The buttons are circles, because their radius of 20 is half their size.
 */
const styles = StyleSheet.create({
  box: { flexShrink: 1, backgroundColor: CommonColors.jade_green9 },
  scroll: { flexGrow: 0, flexShrink: 1, minHeight: ratioW(44) },
  waiting: { color: CommonColors.gray11 },
  buttons: { flexDirection: 'row', gap: ratioW(8), marginTop: ratioW(8), marginLeft: ratioW(-4) },
  button: {
    width: ratioW(40),
    height: ratioW(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
  pale: { opacity: 0.5 },
});
