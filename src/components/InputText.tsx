import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  TextInput,
  View,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { keepFocus } from '#/platform/input/keep-focus';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';

import { Icon } from './graphics/Icon';
import { Pressable, TapSurface } from './Pressable';
import { Text } from './Text';

interface Props extends Omit<TextInputProps, 'style'> {
  /** The icons at the right of the field: without focus, with focus, and while there is an error. */
  iconUnActive?: ReactNode;
  iconActive?: ReactNode;
  iconError?: ReactNode;
  /** Makes the icon a button. `labelIcon` is the button's name for screen readers. */
  onPressIcon?: () => void;
  labelIcon?: string;
  /** A message below the field. It also turns the frame red. */
  error?: string;
  /** Removes all spaces from the text before it is passed to `onChangeText`. */
  removeSpaceInput?: boolean;
  styleContainer?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  errorStyle?: StyleProp<TextStyle>;
  ref?: Ref<TextInput>;
}

/** Removes spaces, and the invisible characters in phone numbers that were copied from the contacts. */
const withoutSpaces = (text: string) =>
  text.replace(/[\s\u200b-\u200f\u202a-\u202e\u2060-\u2069]/g, '');

/** A framed text field. With `secureTextEntry` the text starts hidden, and an eye button shows it. */
export function InputText({
  iconUnActive,
  iconActive,
  iconError,
  onPressIcon,
  labelIcon = 'Xoá',
  error,
  removeSpaceInput = false,
  secureTextEntry = false,
  editable = true,
  styleContainer,
  inputStyle,
  errorStyle,
  onChangeText,
  onFocus,
  onBlur,
  ref,
  ...props
}: Props) {
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);
  const [isHidden, setHidden] = useState(secureTextEntry);

  useImperativeHandle(ref, () => field.current as TextInput, []);

  const frameColor = error
    ? CommonColors.red5
    : isFocused
      ? CommonColors.gray10
      : CommonColors.shadow5;
  const frameWidth = StyleSheet.flatten([styles.frame, styleContainer]).width;
  const icon = error ? iconError : isFocused ? iconActive : iconUnActive;
  // Reserves the icon's space even while no icon is shown, so that the typed text doesn't move when one
  // appears.
  const hasRoomForIcon = secureTextEntry || !!(iconUnActive || iconActive || iconError);

  return (
    <TapSurface onPress={() => field.current?.focus()}>
      <View
        style={[
          styles.frame,
          { borderColor: frameColor },
          hasRoomForIcon && styles.frameWithIcon,
          styleContainer,
          !editable && styles.frameLocked,
        ]}
      >
        <TextInput
          ref={field}
          allowFontScaling={false}
          accessibilityLabel={props.placeholder}
          {...props}
          editable={editable}
          style={[styles.field, inputStyle]}
          placeholderTextColor={CommonColors.B_W}
          underlineColorAndroid="transparent"
          clearTextOnFocus={false}
          secureTextEntry={isHidden}
          onChangeText={(text) => onChangeText?.(removeSpaceInput ? withoutSpaces(text) : text)}
          onFocus={(event) => {
            onFocus?.(event);
            setFocused(true);
          }}
          onBlur={(event) => {
            onBlur?.(event);
            setFocused(false);
          }}
        />
        {secureTextEntry ? (
          <Pressable
            label={isHidden ? 'Hiện mật khẩu' : 'Ẩn mật khẩu'}
            style={styles.eye}
            onPress={() => setHidden(!isHidden)}
          >
            <Icon
              name={isHidden ? 'eye-off' : 'eye'}
              color={error || isFocused ? frameColor : CommonColors.B_W}
            />
          </Pressable>
        ) : (
          !!icon &&
          (onPressIcon ? (
            <View {...keepFocus} style={styles.eye}>
              <Pressable label={labelIcon} style={styles.iconButton} onPress={onPressIcon}>
                {icon}
              </Pressable>
            </View>
          ) : (
            <View pointerEvents="none" style={styles.icon}>
              {icon}
            </View>
          ))
        )}
      </View>
      {!!error && (
        <Text
          accessibilityLiveRegion="polite"
          style={[styles.error, { width: frameWidth }, errorStyle]}
        >
          {error}
        </Text>
      )}
    </TapSurface>
  );
}

const RIGHT = ratioW(16);
/** Padding that enlarges the touch area of the eye button, or of the icon if that is a button. */
const EYE_PADDING = 10;

const styles = StyleSheet.create({
  frame: {
    width: ratioW(280),
    height: ratioW(50),
    alignSelf: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(16),
    borderWidth: 1,
    borderRadius: ratioW(15),
  },
  frameWithIcon: { paddingRight: ratioW(50) },
  frameLocked: { backgroundColor: CommonColors.white2 },
  field: {
    ...Fonts.BeVietnamProSemiBold,
    flex: 1,
    width: '100%',
    padding: 0,
    fontSize: ratioH(16),
    letterSpacing: 1,
    color: CommonColors.blue1,
    textAlignVertical: 'center',
    includeFontPadding: false,
  },
  icon: { position: 'absolute', right: RIGHT },
  eye: { position: 'absolute', right: RIGHT - EYE_PADDING, padding: EYE_PADDING },
  iconButton: { margin: -EYE_PADDING, padding: EYE_PADDING },
  error: {
    alignSelf: 'center',
    marginTop: ratioH(4),
    fontSize: 14,
    color: CommonColors.red5,
  },
});
