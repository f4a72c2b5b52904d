import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { Text } from '#/components/Text';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { Pressable } from '../Pressable';
import { SpaceIcon } from './SpaceIcon';

type ChipType = (typeof BUTTON_JOINT_TYPE)[keyof typeof BUTTON_JOINT_TYPE];

interface Props {
  /** A letter, a group of letters, a word or a single space. Absent on a `REMOVE` chip. */
  content?: string;
  type?: ChipType;
  disable?: boolean;
  onPress?: (content: string | undefined, type: ChipType) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A chip with a piece of the answer. A chip of type `REMOVE` takes the last piece back. */
export function GlobalButtonJoint({
  content,
  type = BUTTON_JOINT_TYPE.TEXT,
  disable = false,
  onPress,
  containerStyle,
}: Props) {
  const isRemove = type === BUTTON_JOINT_TYPE.REMOVE;
  const isSpace = !isRemove && !content?.trim();
  const color = disable ? CommonColors.B_W : CommonColors.gray1;

  let face = (
    <Text size={16} weight="semibold" style={{ color }}>
      {content}
    </Text>
  );
  if (isRemove) face = <Icon name="delete" color={color} />;
  else if (isSpace) face = <SpaceIcon color={color} />;

  return (
    <Pressable
      label={isRemove ? 'Xoá' : isSpace ? 'Dấu cách' : content}
      activeOpacity={0.5}
      delayPressIn={0}
      disabled={disable}
      onPress={() => onPress?.(content, type)}
      style={[
        styles.chip,
        isRemove && styles.remove,
        content?.length === 1 && styles.square,
        containerStyle,
        disable ? styles.disabled : styles.raised,
      ]}
    >
      {face}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    height: ratioW(48),
    minWidth: ratioW(48),
    paddingHorizontal: ratioW(14),
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: CommonColors.white,
    borderColor: CommonColors.border,
    borderWidth: 2,
    borderRadius: ratioW(16),
  },
  remove: { width: ratioW(64) },
  square: { width: ratioW(48), paddingHorizontal: 0 },
  disabled: { backgroundColor: CommonColors.gray3, borderColor: CommonColors.transparent },
  raised: { boxShadow: `0 ${ratioW(2)}px ${ratioW(6)}px ${CommonColors.purple}1F` },
});
