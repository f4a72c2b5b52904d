import { StyleSheet } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  text?: string;
  isActive: boolean;
  onPress: () => void;
}

export const ItemButton = ({ text, isActive, onPress }: Props) => (
  <Pressable
    role="radio"
    checked={isActive}
    style={[styles.button, isActive && styles.active]}
    onPress={onPress}
  >
    <Text size={16} weight="semibold" style={[styles.text, isActive && styles.activeText]}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: ratioW(327),
    minHeight: ratioW(64),
    paddingVertical: ratioW(8),
    paddingHorizontal: ratioW(16),
    borderWidth: 1,
    borderColor: CommonColors.white1,
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white1,
  },
  active: {
    borderColor: CommonColors.jade_green,
    backgroundColor: CommonColors.jade_green9,
    boxShadow: `0 ${ratioW(4)}px ${ratioW(12)}px ${CommonColors.shadow}`,
  },
  text: { lineHeight: ratioW(22), color: CommonColors.gray12, textAlign: 'center' },
  activeText: { color: CommonColors.jade_green },
});
