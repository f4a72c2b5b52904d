/*
 * Renders a controlled field with a character count, and a button that adds the text. It keeps no
 * state: the parent owns the text, clears it after adding, and can move the focus through `ref`.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { GlobalButton } from '#/components/buttons/GlobalButton';
import { GrowingField } from '#/components/GrowingField';
import { Text } from '#/components/Text';
import { keepFocus } from '#/platform/input/keep-focus';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

/**
 * Limits the field and is also the total in the count, so the two can't drift apart.
 */
const MAX_LENGTH = 250;

/**
 * `onAdd` gets no text, because the parent already has it. The button is enabled only if something
 * other than spaces was typed, but the count includes them: three spaces show `3/250` with the
 * button disabled.
 */
interface Props {
  text: string;
  onChangeText: (text: string) => void;
  isBusy: boolean;
  onAdd: () => void;
  /**
   * Passed on to the text field itself, not to the block around it.
   */
  ref?: Ref<TextInput>;
}

/** The field and the button that add a phrase to a lesson set. */
export const PhraseInput = ({ text, onChangeText, isBusy, onAdd, ref }: Props) => (
  <View style={styles.block}>
    <View style={styles.box}>
      <GrowingField
        ref={ref}
        placeholder="Thêm cụm từ mới"
        placeholderTextColor={CommonColors.B_W}
        accessibilityLabel="Thêm cụm từ mới"
        maxLength={MAX_LENGTH}
        value={text}
        onChangeText={onChangeText}
        style={styles.field}
        textStyle={styles.text}
      />
      <Text size={12} style={styles.count}>
        {`${text.length}/${MAX_LENGTH}`}
      </Text>
    </View>
    {/* Pressing the button leaves the focus in the field, so that the next phrase can be typed at once. */}
    <View {...keepFocus}>
      <GlobalButton
        isLinear
        text="Thêm mới"
        isLoading={isBusy}
        disabled={!text.trim()}
        bgDisable={CommonColors.white1}
        disabledColor={CommonColors.gray11}
        containerStyle={styles.button}
        onPress={onAdd}
      />
    </View>
  </View>
);

/**
 * The line height of the text and the unit for the field's height. At a scale of 1, the field
 * grows from 48, which is two lines, to at most 96, which is four.
 */
const LINE = ratioW(24);

const styles = StyleSheet.create({
  block: { gap: ratioW(12), padding: ratioW(16) },
  box: {
    padding: ratioW(12),
    borderWidth: 1,
    borderRadius: ratioW(12),
    borderColor: CommonColors.borderInput,
  },
  field: { minHeight: 2 * LINE, maxHeight: 4 * LINE },
  text: { ...Fonts.BeVietnamProRegular, fontSize: 16, lineHeight: LINE, color: CommonColors.text1 },
  count: { marginTop: ratioW(4), textAlign: 'right', color: CommonColors.gray11 },
  button: { width: '100%', opacity: 1 },
});
