/*
 * Draws a titled box around a text input, with a counter of the length against the limit. The
 * component keeps the text in its own state, and each accepted edit goes first to that state and
 * then to the parent. Pressing the box focuses the input through a ref, and focus changes the
 * border colour.
 */
import { useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import { TapSurface } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

interface Props {
  title: string;
  hint?: string;
  /** The initial text. */
  content?: string;
  /**
   * Compared with `length`, which counts UTF-16 units, so an emoji such as 😕 takes two.
   */
  max: number;
  /**
   * Any value above 1 makes the input multiline. The box is then 30 high per line before scaling,
   * so 3 gives 90, while a single line gets 44.
   */
  line?: number;
  onChangeText: (text: string) => void;
}

/** A text field that counts its characters. It ignores input that would make the text longer than `max`. */
export function TextInputCustom({ title, hint, content = '', max, line = 1, onChangeText }: Props) {
  const field = useRef<TextInput>(null);
  // `content` is read only on the first render. A parent that wants to replace the text later has
  // to remount the field, for example with a new key.
  const [text, setText] = useState(content);
  const [isFocused, setFocused] = useState(false);

  function change(next: string) {
    // With a `max` of 100, a text of 100 passes and one of 101 is dropped whole. The parent isn't
    // told, and the controlled input keeps the last accepted text.
    if (next.length > max) return;
    setText(next);
    onChangeText(next);
  }

  return (
    <View style={styles.place}>
      <Text size={12}>{title}</Text>
      <TapSurface
        style={[
          styles.box,
          { height: ratioW(line > 1 ? line * 30 : 44) },
          isFocused && styles.focused,
        ]}
        onPress={() => field.current?.focus()}
      >
        <TextInput
          ref={field}
          accessibilityLabel={title}
          allowFontScaling={false}
          value={text}
          maxLength={max}
          multiline={line > 1}
          placeholder={hint}
          placeholderTextColor={CommonColors.B_W}
          underlineColorAndroid="transparent"
          style={[styles.field, line > 1 && styles.long]}
          onChangeText={change}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
        />
        <Text size={10} style={styles.count}>
          {text.length}/{max}
        </Text>
      </TapSurface>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { gap: ratioW(6) },
  box: { borderWidth: 1, borderRadius: ratioW(12), borderColor: CommonColors.borderInput },
  focused: { borderColor: CommonColors.gray10 },
  field: {
    ...Fonts.BeVietnamProRegular,
    flex: 1,
    // Keeps the text clear of the counter.
    marginRight: ratioW(50),
    paddingVertical: 0,
    paddingHorizontal: ratioW(12),
    fontSize: ratioW(14),
    color: CommonColors.blue1,
    textAlignVertical: 'center',
    includeFontPadding: false,
  },
  long: { paddingVertical: ratioW(10), lineHeight: ratioW(20), textAlignVertical: 'top' },
  count: {
    position: 'absolute',
    right: ratioW(10),
    bottom: ratioW(6),
    color: CommonColors.gray11,
  },
});
