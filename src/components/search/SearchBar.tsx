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
  /**
   * Called when the learner presses the keyboard's search key, or the magnifier if `hasSubmitButton` is set.
   */
  onSubmit?: () => void;
  /** Makes the magnifier a button that submits the text or, if there is none, focuses the field. */
  hasSubmitButton?: boolean;
  /** Whether the magnifier is highlighted. By default, it is while the field contains text. */
  isLit?: boolean;
  /** Whether the field has the focus from the start. */
  isFocusedFirst?: boolean;
  /** Whether there is a back button. Pass false if the screen's header has one. */
  hasWayBack?: boolean;
  /** Called when the learner presses the back button. By default, it goes back one screen. */
  onLeave?: () => void;
  boxStyle?: StyleProp<ViewStyle>;
  fieldStyle?: StyleProp<TextStyle>;
}

/** The top of a search screen: a back button and the text field. */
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

  // We don't use `autoFocus`: with it, a browser may put the caret before the first letter that is typed.
  useEffect(() => {
    if (isFocusedFirst) field.current?.focus();
  }, [isFocusedFirst]);

  const focus = () => field.current?.focus();

  /**
   * Takes the focus from the field, and leaves a moment later, so that the field gets its blur event before
   * the screen closes.
   */
  function leave() {
    Keyboard.dismiss();
    setTimeout(onLeave);
  }

  function clear() {
    onChangeText('');
    // The field gets the focus back, because in browsers the press has moved it to the button.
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
    // Without this, a field in browsers is at least twenty letters wide.
    minWidth: 0,
    alignSelf: 'stretch',
    padding: 0,
    fontSize: ratioW(16),
    color: CommonColors.text1,
  },
});
