import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';
import { hitSlop, useNavPadding } from '#/theme/sizes';

import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { HeaderIcon } from './HeaderIcon';

export interface GlobalHeaderHandle {
  /** Disables or enables the right icon, which stays visible. */
  handleChangeDisableButtonRight(disabled: boolean): void;
}

/**
 * The right icon, and its name for screen readers. The name is required because the icon can mean anything.
 */
type RightIcon =
  { iconRight: ReactNode; labelRight: string } | { iconRight?: never; labelRight?: never };

/** The props that `GlobalHeader` and `GlobalNewHeader` share. */
export type HeaderProps = RightIcon & {
  title?: string;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  iconLeft?: ReactNode;
  onPressLeft?: () => void;
  /** The left icon's name for screen readers. */
  labelLeft?: string;
  onPressRight?: () => void;
  iconRightStyle?: StyleProp<ViewStyle>;
  isShowLine?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  ref?: Ref<GlobalHeaderHandle>;
};

type Props = HeaderProps & {
  /** Draws extra content to the left of the right icon. */
  renderChangeStatus?: () => ReactNode;
  isShowButtonRight?: boolean;
  textButton?: string;
  onPressButtonRight?: () => void;
};

/** The height of the bar without the top inset. */
export const HEADER_HEIGHT = ratioH(44);

/** The top bar of a screen. It includes the device's top inset, so the screen must not add it. */
export function GlobalHeader({
  title,
  titleStyle,
  numberOfLines,
  iconLeft,
  onPressLeft,
  labelLeft = 'Quay lại',
  iconRight,
  onPressRight,
  labelRight = '',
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
          // The title comes first, so that the buttons are in front of it and can be pressed.
          <View style={styles.titleArea}>
            <Text
              accessibilityRole="header"
              weight="bold"
              style={[styles.title, titleStyle]}
              numberOfLines={numberOfLines}
            >
              {title}
            </Text>
          </View>
        )}
        <HeaderIcon icon={iconLeft} label={labelLeft} style={styles.icon} onPress={onPressLeft} />
        <View style={styles.right}>
          {renderChangeStatus?.()}
          {isShowButtonRight && (
            <Pressable style={styles.textButton} hitSlop={hitSlop} onPress={onPressButtonRight}>
              <Text weight="semibold" style={styles.textButtonLabel}>
                {textButton}
              </Text>
            </Pressable>
          )}
          <HeaderIcon
            icon={iconRight}
            label={labelRight}
            disabled={isRightDisabled}
            style={[styles.icon, iconRightStyle]}
            onPress={onPressRight}
          />
        </View>
      </View>
      {isShowLine && <View style={styles.line} />}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: CommonColors.white, justifyContent: 'flex-end' },
  row: {
    minHeight: HEADER_HEIGHT,
    marginHorizontal: ratioW(16),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  titleArea: {
    ...StyleSheet.absoluteFill,
    justifyContent: 'center',
    // Keeps a long title clear of the icons. The same on both sides, so that the title stays centred.
    paddingHorizontal: ratioW(32),
  },
  title: { fontSize: ratioH(16), color: CommonColors.gray1, textAlign: 'center' },
  // Reserves the space of an icon even if there is none, so that the row keeps its layout.
  icon: { minWidth: ratioW(24), minHeight: ratioW(24), justifyContent: 'center' },
  right: { flexDirection: 'row', alignItems: 'center' },
  textButton: {
    paddingVertical: ratioW(5),
    paddingHorizontal: ratioW(10),
    borderRadius: ratioW(16),
    marginRight: ratioW(8),
    backgroundColor: CommonColors.orange,
  },
  textButtonLabel: { fontSize: 12, color: CommonColors.white },
  line: { height: 0.5, marginTop: ratioH(8), backgroundColor: 'rgba(0, 0, 0, 0.05)' },
});
