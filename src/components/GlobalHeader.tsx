import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import {
  StyleSheet,
  TouchableOpacity,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useNavPadding } from '#/theme/sizes';

import { Text } from './Text';

export interface GlobalHeaderHandle {
  /** Takes the presses away from the right icon, which stays in sight. */
  handleChangeDisableButtonRight(disabled: boolean): void;
}

interface Props {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  iconLeft?: ReactNode;
  onPressLeft?: () => void;
  /** What a screen reader says for the left icon. */
  labelLeft?: string;
  iconRight?: ReactNode;
  onPressRight?: () => void;
  labelRight?: string;
  iconRightStyle?: StyleProp<ViewStyle>;
  /** Draws what stands before the right icon. */
  renderChangeStatus?: () => ReactNode;
  isShowButtonRight?: boolean;
  textButton?: string;
  onPressButtonRight?: () => void;
  isShowLine?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<GlobalHeaderHandle>;
}

/** The top bar of a screen. It brings the top inset of the device along: the screen adds none. */
export function GlobalHeader({
  title,
  titleStyle,
  numberOfLines,
  iconLeft,
  onPressLeft,
  labelLeft = 'Quay lại',
  iconRight,
  onPressRight,
  labelRight,
  iconRightStyle,
  renderChangeStatus,
  isShowButtonRight = false,
  textButton,
  onPressButtonRight,
  isShowLine = false,
  containerStyle,
  ref,
}: Props) {
  const [isRightDisabled, setRightDisabled] = useState(false);
  const paddingTop = useNavPadding();

  useImperativeHandle(ref, () => ({ handleChangeDisableButtonRight: setRightDisabled }), []);

  return (
    <View style={[styles.bar, containerStyle, { paddingTop }]}>
      <View style={styles.row}>
        {!!title && (
          // First, so that the buttons lie above it.
          <View style={styles.titleArea}>
            <Text
              accessibilityRole="header"
              style={[styles.title, titleStyle]}
              numberOfLines={numberOfLines}
            >
              {title}
            </Text>
          </View>
        )}
        <HeaderIcon icon={iconLeft} label={labelLeft} onPress={onPressLeft} />
        <View style={styles.right}>
          {renderChangeStatus?.()}
          {isShowButtonRight && (
            <TouchableOpacity
              accessibilityRole="button"
              style={styles.textButton}
              hitSlop={hitSlop}
              onPress={onPressButtonRight}
            >
              <Text style={styles.textButtonLabel}>{textButton}</Text>
            </TouchableOpacity>
          )}
          <HeaderIcon
            icon={iconRight}
            label={labelRight}
            onPress={onPressRight}
            disabled={isRightDisabled}
            style={iconRightStyle}
          />
        </View>
      </View>
      {isShowLine && <View style={styles.line} />}
    </View>
  );
}

interface HeaderIconProps {
  icon: ReactNode;
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

function HeaderIcon({ icon, label, onPress, disabled = false, style }: HeaderIconProps) {
  // An empty place keeps the row as it is.
  if (!icon) return <View style={[styles.icon, style]} />;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-disabled={disabled}
      style={styles.touchArea}
      disabled={disabled}
      onPress={onPress}
    >
      <View style={[styles.icon, style]}>{icon}</View>
    </TouchableOpacity>
  );
}

/** How far beyond an icon a finger still finds it. */
const TOUCH_MARGIN = 10;

const styles = StyleSheet.create({
  bar: { backgroundColor: CommonColors.white, justifyContent: 'flex-end' },
  row: {
    minHeight: ratioH(44),
    marginHorizontal: ratioW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  titleArea: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    // Keeps a long title off the icons, and the title in the middle.
    paddingHorizontal: ratioW(32),
  },
  title: {
    ...Fonts.BeVietnamProBold,
    fontSize: ratioH(16),
    color: CommonColors.gray1,
    textAlign: 'center',
  },
  // In place of a `hitSlop`, which the browser doesn't know.
  touchArea: { padding: TOUCH_MARGIN, margin: -TOUCH_MARGIN },
  icon: { minWidth: ratioW(24), minHeight: ratioW(24), justifyContent: 'center' },
  right: { flexDirection: 'row', alignItems: 'center' },
  textButton: {
    paddingVertical: ratioW(5),
    paddingHorizontal: ratioW(10),
    borderRadius: ratioW(16),
    marginRight: ratioW(8),
    backgroundColor: CommonColors.orange,
  },
  textButtonLabel: { ...Fonts.BeVietnamProSemiBold, fontSize: 12, color: CommonColors.white },
  line: { height: 0.5, marginTop: ratioH(8), backgroundColor: 'rgba(0, 0, 0, 0.05)' },
});
