import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { IPA_TYPE, type IpaType } from '#/constants/pronunciation-codes';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

type Look = [icon: IconName, text: string, color: string, ground: string];

const { jade_green5, jade_green3, orange10, orange5, peri8, peri6 } = CommonColors;
const PRACTICE: Look = ['mic', 'Luyện tập\nphát âm', peri8, peri6];
const LOOKS: { [part in IpaType]?: Look } = {
  [IPA_TYPE.HOC_PHAT_AM]: ['video', 'Hướng dẫn\nphát âm', jade_green5, jade_green3],
  [IPA_TYPE.CAP_TU]: ['swap', 'Phân biệt\ncặp từ', orange10, orange5],
};

interface Props {
  type?: IpaType;
  /** Makes the button look locked. A press still calls `onPress`, which decides what happens. */
  isLocked: boolean;
  onPress: () => void;
}

/** The button that opens one part of a sound's lesson. */
export function IconType({ type, isLocked, onPress }: Props) {
  const [icon, text, color, ground] = (type && LOOKS[type]) ?? PRACTICE;

  return (
    <Pressable
      label={text.replace('\n', ' ')}
      hint={isLocked ? 'Chưa mở' : undefined}
      style={styles.part}
      onPress={onPress}
    >
      <View style={[styles.disc, { backgroundColor: isLocked ? CommonColors.white5 : ground }]}>
        <Icon name={icon} size={ratioW(26)} color={isLocked ? CommonColors.gray17 : color} />
        {isLocked && (
          <View style={styles.lock}>
            <Icon name="lock" size={ratioW(12)} color={CommonColors.gray4} />
          </View>
        )}
      </View>
      <Text size={12} weight="medium" style={[styles.text, isLocked && styles.locked]}>
        {text}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  part: { flex: 1, alignItems: 'center', gap: ratioW(8) },
  disc: {
    width: ratioW(56),
    height: ratioW(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(28),
  },
  lock: {
    position: 'absolute',
    right: -ratioW(2),
    bottom: -ratioW(2),
    padding: ratioW(4),
    borderRadius: ratioW(10),
    backgroundColor: CommonColors.white,
    boxShadow: `0 1px 4px ${CommonColors.shadow5}`,
  },
  text: { lineHeight: ratioW(18), textAlign: 'center', color: CommonColors.text2 },
  locked: { color: CommonColors.gray4 },
});
