import { StyleSheet } from 'react-native';

import { Gradient } from '#/components/graphics/Gradient';
import { Icon } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const LOOKS = {
  decline: {
    label: 'Không, học tiếp từ này',
    icon: 'x',
    colors: [CommonColors.orange12, '#FF8A00'],
    shadow: '#FF6B00',
  },
  accept: {
    label: 'Có, bỏ qua từ này',
    icon: 'check',
    colors: [CommonColors.jade_green, CommonColors.jade_green1],
    shadow: '#60CCC5',
  },
} as const;

export const CHOICE_SIZE = ratioW(80);

interface Props {
  choice: keyof typeof LOOKS;
  isDisabled: boolean;
  onPress: () => void;
}

/** One of the two round buttons that answer the offer to skip a word. */
export function ChoiceButton({ choice, isDisabled, onPress }: Props) {
  const { label, icon, colors, shadow } = LOOKS[choice];
  return (
    <Pressable label={label} activeOpacity={0.7} disabled={isDisabled} onPress={onPress}>
      <Gradient
        angle={288.36}
        colors={colors}
        locations={[0.124, 0.97]}
        style={[styles.disc, { boxShadow: `0 6px 14px ${shadow}59` }]}
      >
        <Icon name={icon} size={ratioW(30)} strokeWidth={3} color={CommonColors.white} />
      </Gradient>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: CHOICE_SIZE,
    height: CHOICE_SIZE,
    borderRadius: CHOICE_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
