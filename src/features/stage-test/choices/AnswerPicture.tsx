/*
 * Draws a picture answer as a pressable card with two modes. While the question is open, isPicked
 * greys and fades the picture and colours its border, and a press hands the whole item back to the
 * parent, which keeps the choice. In the look back presses are off, and a coloured check or cross
 * covers the answers that are right or were selected.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/components/graphics/Icon';
import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Pressable } from '#/components/Pressable';
import type { ChoiceAnswer } from '#/features/test-requests/questions';
import { Grayscale } from '#/platform/drawing/grayscale';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { absoluteStyle } from '#/theme/sizes';

interface Props {
  item: ChoiceAnswer;
  /** What a screen reader calls the picture. */
  label: string;
  isPicked?: boolean;
  /** Shows how it was, by its own mark. */
  isShowResult?: boolean;
  onPress: (item: ChoiceAnswer) => void;
}

/** One picture of a question that is judged later. */
export function AnswerPicture({
  item,
  label,
  isPicked = false,
  isShowResult = false,
  onPress,
}: Props) {
  // A wrong answer that wasn't selected stays unmarked. If A is right and the learner selected B,
  // A gets the check, B the cross, and C and D stay plain.
  const isJudged = isShowResult && !!(item.is_correct || item.is_selected);
  // Spoken only where isJudged holds, so an unmarked wrong answer isn't given away as 'sai' to a
  // screen reader.
  const verdict = item.is_correct ? 'đúng' : 'sai';
  return (
    <Pressable
      label={isJudged ? `${label}: ${verdict}` : label}
      selected={isPicked}
      disabled={isShowResult}
      style={[styles.card, isPicked && styles.picked]}
      onPress={() => onPress(item)}
    >
      <Grayscale isOn={isPicked} style={[styles.fill, isPicked && styles.faint]}>
        <GlobalImage source={{ uri: item.answer }} alt="" style={styles.fill} />
      </Grayscale>
      {isJudged && (
        <View style={[styles.fill, styles.mark, item.is_correct ? styles.right : styles.wrong]}>
          <Icon
            name={item.is_correct ? 'check' : 'x'}
            size={ratioW(44)}
            color={CommonColors.white}
          />
        </View>
      )}
    </Pressable>
  );
}

/**
 * Keeps a card's size and grey ground in the layout, with nothing to press.
 */
export const NoPicture = () => <View style={styles.card} />;

/** 70 %, as the last two digits of a colour. */
const MARK_ALPHA = 'B3';

const styles = StyleSheet.create({
  card: {
    width: ratioW(158.5),
    height: ratioW(107),
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: CommonColors.transparent,
    borderRadius: ratioW(16),
    // Seen where there is no picture, or a lost one.
    backgroundColor: CommonColors.gray3,
  },
  picked: { borderColor: CommonColors.peri },
  fill: { position: 'absolute', ...absoluteStyle },
  faint: { opacity: 0.3 },
  mark: { alignItems: 'center', justifyContent: 'center' },
  right: { backgroundColor: CommonColors.green3 + MARK_ALPHA },
  wrong: { backgroundColor: CommonColors.red5 + MARK_ALPHA },
});
