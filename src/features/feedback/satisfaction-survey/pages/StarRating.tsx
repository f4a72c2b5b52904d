import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '#/components/graphics/Icon';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

const RED = '#F94D4C';
const YELLOW = '#FAC515';

/** The face for each level, from 1 to 5. */
const FACES: { face: IconName; color: string }[] = [
  { face: 'face-angry', color: RED },
  { face: 'face-sad', color: RED },
  { face: 'face-neutral', color: YELLOW },
  { face: 'face-glad', color: YELLOW },
  { face: 'face-laughing', color: YELLOW },
];

const LABELS = {
  SATISFACTION_LEVEL: ['Rất tệ', 'Không tốt', 'Tốt', 'Bình thường', 'Tuyệt vời'],
  INTEREST_LEVEL: ['Rất chán', 'Không thú vị', 'Bình thường', 'Khá thú vị', 'Rất thú vị!'],
  DIFFICULTY_LEVEL: ['Rất khó', 'Hơi khó', 'Bình thường', 'Khá dễ', 'Rất dễ dàng'],
};

interface Props {
  kind: keyof typeof LABELS;
  description?: string;
  /** The chosen level, from 1 to 5. */
  answer?: number;
  onAnswer: (level: number) => void;
}

/**
 * Five faces, one for each level. Once the learner has chosen a level, all five show the face of that level.
 */
export function StarRating({ kind, description = 'Mức độ', answer = 0, onAnswer }: Props) {
  const chosen = FACES[answer - 1];
  return (
    <View style={styles.page}>
      <Text size={14} weight="bold" style={styles.description}>
        {description}
      </Text>
      <View role="radiogroup" aria-label={description} style={styles.faces}>
        {FACES.map(({ face }, index) => (
          <Pressable
            key={face}
            role="radio"
            label={LABELS[kind][index]!}
            checked={index === answer - 1}
            style={[styles.head, chosen && index < answer && { backgroundColor: chosen.color }]}
            onPress={() => onAnswer(index + 1)}
          >
            <View style={styles.drawing}>
              <Icon name={chosen?.face ?? face} size={FACE} color={CommonColors.white} />
            </View>
          </Pressable>
        ))}
      </View>
      <Text size={18} weight="bold" style={[styles.label, { color: chosen?.color }]}>
        {LABELS[kind][answer - 1]}
      </Text>
    </View>
  );
}

const FACE = ratioW(66);
/**
 * The width of the coloured circle behind a face. It is as wide as the face's own outline, which is white
 * and can't be seen on the white sheet.
 */
const HEAD = (FACE * 20) / 24;

const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: ratioW(20) },
  description: { textAlign: 'center', textTransform: 'uppercase', color: CommonColors.text8 },
  faces: { flexDirection: 'row', gap: ratioW(10) },
  head: {
    width: HEAD,
    height: HEAD,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEAD / 2,
    backgroundColor: CommonColors.text12,
  },
  drawing: { width: FACE, height: FACE },
  label: { minHeight: ratioW(28), lineHeight: ratioW(28), textAlign: 'center' },
});
