import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';

import { useSidewaysShake } from '#/components/answers/shake';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import type { AnswerLook } from './choice';

interface Props {
  title?: string;
  /** The meaning of the answer in Vietnamese. */
  titleVI?: string;
  look: AnswerLook;
  isSelected: boolean;
  isDisable?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** How far a wrong answer shakes to each side, in points. */
const SWING = ratioW(3);

const LOOKS = {
  idle: { body: CommonColors.white, frame: CommonColors.border, text: CommonColors.gray2 },
  selected: { body: CommonColors.white2, frame: CommonColors.gray11, text: CommonColors.gray2 },
  right: { body: CommonColors.green2, frame: CommonColors.green, text: CommonColors.green },
  wrong: { body: CommonColors.red2, frame: CommonColors.red3, text: CommonColors.red3 },
};

const VERDICTS = { idle: '', selected: '', right: ': đúng', wrong: ': sai' };

/** One answer to a question about a film. The question decides its `look`. */
export function TranslateWordButton({
  title = '',
  titleVI,
  look,
  isSelected,
  isDisable = false,
  onPress,
  style,
}: Props) {
  const shaking = useSidewaysShake(look === 'wrong', SWING);
  const { body, frame, text } = LOOKS[look];
  return (
    <Animated.View style={[style, shaking]}>
      <Pressable
        role="radio"
        checked={isSelected}
        label={title + VERDICTS[look]}
        activeOpacity={1}
        disabled={isDisable}
        onPress={onPress}
        style={[styles.button, { backgroundColor: body, borderColor: frame }]}
      >
        <Text size={16} weight="semibold" style={[styles.text, { color: text }]}>
          {title}
        </Text>
        {!!titleVI && (
          <Text size={14} style={[styles.text, { color: text }]}>
            {titleVI}
          </Text>
        )}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    // A minimum instead of a fixed height, so that long answers aren't cut off.
    minHeight: ratioW(58),
    paddingHorizontal: ratioW(12),
    paddingVertical: ratioW(8),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: ratioW(24),
    borderWidth: 2,
  },
  text: { textAlign: 'center' },
});
