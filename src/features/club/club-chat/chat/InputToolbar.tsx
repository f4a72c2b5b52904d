/*
 * Holds the text being typed and hands it to the parent when the learner presses Enter or the send
 * button. Both ways end in the same function, which empties the field first. The text is kept
 * twice, as state for drawing and as a ref for sending, and the two have to change together.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GrowingField } from '#/components/GrowingField';
import { Pressable } from '#/components/Pressable';
import { isEnterToSend } from '#/platform/input/enter-key';
import { keepFocus } from '#/platform/input/keep-focus';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

/** The field for a new message. Once the message is sent, the field is empty but keeps its focus. */
export function InputToolbar({
  handleSentMessageProp,
}: {
  /**
   * Gets text that is already trimmed and never empty.
   */
  handleSentMessageProp: (text: string) => void;
}) {
  const [text, setText] = useState('');
  // A ref, so that the second of two quick presses finds nothing to send.
  const typed = useRef('');
  const { paddingBottom } = useSafeAreaPadding();

  // The one place that writes both copies. Setting only the state would leave the ref behind, and
  // the next send would use the old text.
  function type(next: string) {
    typed.current = next;
    setText(next);
  }

  // Reads the ref, because the state seen by this function stays the same until the next render. "
  // hi " is sent as "hi"; blanks alone send nothing and stay in the field. Clearing comes before
  // the callback, so a second call already finds an empty ref.
  function send() {
    const message = typed.current.trim();
    if (!message) return;
    type('');
    handleSentMessageProp(message);
  }

  return (
    <View style={[styles.bar, { paddingBottom: paddingBottom + PADDING }]}>
      <GrowingField
        placeholder="Aa"
        placeholderTextColor={CommonColors.gray4}
        accessibilityLabel="Tin nhắn"
        value={text}
        onChangeText={type}
        onKeyPress={(press) => isEnterToSend(press) && send()}
        style={styles.field}
        textStyle={styles.text}
      />
      {!!text.trim() && (
        <View {...keepFocus}>
          <Pressable label="Gửi" style={styles.send} onPress={send}>
            <Icon name="send" size={ratioW(24)} color={CommonColors.jade_green} />
          </Pressable>
        </View>
      )}
    </View>
  );
}

const PADDING = ratioW(8);

/**
 * At a scale of 1, one line of 20 with padding of 9 above and below gives the field's minimum
 * height of 38. The send button is as high, 24 plus twice 7, so it lines up with the last line as
 * the field grows. Its negative right margin cancels its padding and puts the icon at the bar's
 * edge.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: PADDING,
    paddingHorizontal: ratioW(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: CommonColors.text4,
    backgroundColor: CommonColors.white,
  },
  field: {
    flex: 1,
    minHeight: ratioW(38),
    maxHeight: ratioW(114),
    borderRadius: ratioW(19),
    backgroundColor: CommonColors.white1,
  },
  text: {
    ...Fonts.BeVietnamProRegular,
    paddingVertical: ratioW(9),
    paddingHorizontal: ratioW(16),
    // Not scaled: an iPhone's browser zooms in on a field with smaller letters.
    fontSize: 16,
    lineHeight: 20,
    color: CommonColors.text6,
  },
  send: { padding: ratioW(7), marginLeft: ratioW(8), marginRight: -ratioW(7) },
});
