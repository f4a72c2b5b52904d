/*
 * Draws a labelled field whose text is kept by the parent, and a cross that is there only while
 * the field has text. The cross gets `onClear`, and all other props, including the ref, go on to
 * the field.
 */
import type { Ref } from 'react';
import { StyleSheet, View, type TextInput, type TextInputProps } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GrowingField } from '#/components/GrowingField';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { keepFocus } from '#/platform/input/keep-focus';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { panel } from './panel';

interface Props extends Pick<
  TextInputProps,
  'placeholder' | 'onChangeText' | 'onFocus' | 'onBlur' | 'onSubmitEditing'
> {
  /**
   * The field shows what the parent passes here, so the parent must store what `onChangeText`
   * reports.
   */
  value: string;
  /**
   * The panel doesn't empty the field itself. The parent has to set `value` to an empty string,
   * which also removes the cross.
   */
  onClear: () => void;
  ref: Ref<TextInput>;
}

/** The field for the Vietnamese text. */
export const InputPanel = ({ onClear, ...field }: Props) => (
  <View style={panel.box}>
    <Text size={12} weight="semibold" style={panel.label}>
      TIẾNG VIỆT
    </Text>
    {!!field.value && (
      <View {...keepFocus} style={styles.clear}>
        <Pressable label="Xoá" style={styles.cross} onPress={onClear}>
          <Icon name="x-circle" size={ratioW(20)} color={CommonColors.gray11} />
        </Pressable>
      </View>
    )}
    <GrowingField
      accessibilityLabel="Tiếng Việt"
      placeholderTextColor={CommonColors.gray11}
      returnKeyType="search"
      // Does the same as `submitBehavior`, which browsers don't support.
      blurOnSubmit
      submitBehavior="blurAndSubmit"
      style={styles.field}
      textStyle={[panel.text, styles.text]}
      {...field}
    />
  </View>
);

/**
 * How far the accents of Vietnamese capitals rise above the line. Without this space, the field would cut
 * them off.
 */
const MARKS = ratioW(4);

/**
 * The field moves up by `MARKS` and its text moves down by as much, so the text stays where it was
 * and only gains space above. The cross has a padding of 10 around an icon of 20, which makes an
 * area of 40 to press.
 */
const styles = StyleSheet.create({
  clear: { position: 'absolute', top: ratioW(4), right: ratioW(4) },
  cross: { padding: ratioW(10) },
  field: { minHeight: ratioW(82), maxHeight: ratioW(160), marginTop: -MARKS },
  text: { paddingTop: MARKS },
});
