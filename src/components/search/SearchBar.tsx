import { useEffect, useRef } from 'react';
import {
  Keyboard,
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { goBack } from '#/services/navigation';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { Icon } from '../graphics/Icon';
import { HeaderIcon } from '../headers/HeaderIcon';
import { TapSurface } from '../Pressable';

type FieldProps = Pick<
  TextInputProps,
  'onFocus' | 'onBlur' | 'autoCapitalize' | 'autoComplete' | 'keyboardType'
>;

interface Props extends FieldProps {
  placeholder: string;
  text: string;
  onChangeText: (text: string) => void;
  /** The search key of the keyboard. */
  onSubmit?: () => void;
  /** The magnifier submits as well, once something is typed. */
  hasSubmitButton?: boolean;
  /** The magnifier is lit. Absent, it is once something is typed. */
  isLit?: boolean;
  /** Typing can begin at once. */
  isFocusedFirst?: boolean;
  /** False under a top bar, which has it. */
  hasWayBack?: boolean;
  /** The way out; one screen back when absent. */
  onLeave?: () => void;
  boxStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<TextStyle>;
}

/** The top of a search: the way back, and the field for the words. */
export function SearchBar({
  placeholder,
  text,
  onChangeText,
  onSubmit,
  hasSubmitButton = false,
  isLit = !!text,
  isFocusedFirst = true,
  hasWayBack = true,
  onLeave = goBack,
  boxStyle,
  fieldStyle,
  ...fieldProps
}: Props) {
  const field = useRef<TextInput>(null);

  // With `autoFocus` a browser may put the caret before the first letter once it is typed.
  useEffect(() => {
    if (isFocusedFirst) field.current?.focus();
  }, [isFocusedFirst]);

  const focus = () => field.current?.focus();

  /** The field has to hear of its end before the screen goes. */
  function leave() {
    Keyboard.dismiss();
    setTimeout(onLeave);
  }

  function clear() {
    onChangeText('');
    // In browsers the press has taken the focus.
    focus();
  }

  const magnifier = (
    <Icon
      name="search"
      size={ICON}
      color={isLit ? CommonColors.jade_green : CommonColors.shadowText4}
    />
  );

  return (
    <View style={styles.row}>
      {hasWayBack && (
        <HeaderIcon
          icon={<Icon name="arrow-left" size={ICON} />}
          label="Quay lại"
          onPress={leave}
        />
      )}
      <TapSurface style={[styles.box, !hasWayBack && styles.alone, boxStyle]} onPress={focus}>
        {hasSubmitButton ? (
          <HeaderIcon icon={magnifier} label="Tìm" onPress={text ? onSubmit : focus} />
        ) : (
          magnifier
        )}
        <TextInput
          ref={field}
          allowFontScaling={false}
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={CommonColors.shadowText3}
          returnKeyType="search"
          autoCorrect={false}
          style={[styles.field, fieldStyle]}
          value={text}
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
          {...fieldProps}
        />
        {!!text && (
          <HeaderIcon
            icon={<Icon name="x-circle" size={ratioW(20)} color={CommonColors.shadowText3} />}
            label="Xoá"
            onPress={clear}
          />
        )}
      </TapSurface>
    </View>
  );
}

const ICON = ratioW(24);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: ratioW(10),
    marginHorizontal: ratioW(16),
  },
  box: {
    width: ratioW(315),
    height: ratioW(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.bg1,
  },
  alone: { width: '100%' },
  field: {
    ...Fonts.BeVietnamProRegular,
    flex: 1,
    // In browsers a field else keeps the width of twenty letters.
    minWidth: 0,
    height: '100%',
    padding: 0,
    fontSize: ratioW(16),
    color: CommonColors.text1,
  },
});
