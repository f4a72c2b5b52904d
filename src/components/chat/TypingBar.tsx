import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { osName } from '#/platform/device';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Icon } from '../graphics/Icon';
import { GrowingField } from '../GrowingField';
import { Pressable } from '../Pressable';

interface Props {
  /** The text that is in the field at first. */
  draft?: string;
  /** Focuses the field as soon as it appears. */
  isFocus?: boolean;
  /** Called with the text exactly as it was typed. */
  handleSubmit: (text: string) => void;
}

/** The bar below a chat in which the learner types and sends a message. */
export function TypingBar({ draft = '', isFocus = false, handleSubmit }: Props) {
  const [text, setText] = useState(draft);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (isFocus) field.current?.focus();
  }, [isFocus]);
  const { paddingBottom } = useSafeAreaPadding();

  const submit = () => {
    if (text) handleSubmit(text);
  };

  return (
    <View style={[styles.bar, { paddingBottom: paddingBottom + PADDING }]}>
      <GrowingField
        ref={field}
        placeholder="Aa"
        placeholderTextColor={CommonColors.gray4}
        accessibilityLabel="Tin nhắn"
        value={text}
        onChangeText={setText}
        // In browsers, the Enter key sends the text. Phones follow `submitBehavior` instead and begin a new
        // line.
        blurOnSubmit
        submitBehavior="newline"
        onSubmitEditing={submit}
        style={[styles.field, { borderRadius: radiusOf(text) }]}
        textStyle={styles.text}
      />
      <Pressable
        label="Gửi"
        disabled={!text}
        style={[styles.send, !text && styles.disabled]}
        onPress={submit}
      >
        <Icon name="send" size={ratioW(24)} color={CommonColors.jade_green} />
      </Pressable>
    </View>
  );
}

/**
 * The corner radius of a text field. It shrinks as the text grows, because round corners would cut into the
 * lines.
 */
export function radiusOf({ length }: string) {
  if (length <= 30) return ratioW(55);
  return length <= 200 ? ratioW(20) : 0;
}

const PADDING = ratioW(12);
/** How far the touch area extends around the send icon. */
const TOUCH_MARGIN = ratioW(8);

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: ratioW(20) - TOUCH_MARGIN,
    paddingTop: PADDING,
    paddingLeft: ratioW(16),
    paddingRight: ratioW(16) - TOUCH_MARGIN,
    backgroundColor: '#ECEFF180',
  },
  field: {
    flex: 1,
    minHeight: ratioW(34),
    maxHeight: ratioW(osName === 'ios' ? 90 : 80),
    backgroundColor: CommonColors.shadow6,
  },
  text: {
    ...Fonts.BeVietnamProRegular,
    paddingVertical: ratioW(7),
    paddingHorizontal: ratioW(12),
    // Not scaled with the screen, because an iPhone's browser zooms in on a field with smaller letters.
    fontSize: 16,
    lineHeight: 20,
    color: CommonColors.text6,
  },
  send: { padding: TOUCH_MARGIN, marginVertical: -ratioW(3) },
  disabled: { opacity: 0.7 },
});
