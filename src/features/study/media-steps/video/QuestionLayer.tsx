import type { BlurViewProps } from 'expo-blur';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { useShuffled } from '#/hooks/shuffled';
import { Image } from '#/platform/drawing/image';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';
import { useSafeAreaPadding } from '#/theme/sizes';

import { Pictures } from '../pictures';
import type { VideoAnswer, VideoQuestion } from './film';
import { VideoAnswerItem } from './VideoAnswerItem';

interface Props extends Pick<BlurViewProps, 'blurTarget'> {
  question: VideoQuestion;
  chosen?: VideoAnswer;
  onPick: (answer: VideoAnswer) => void;
}

/** The question at the top of the video, and the answers at the bottom, which scroll if they don't fit. */
export function QuestionLayer({ question, chosen, blurTarget, onPick }: Props) {
  const answers = useShuffled(question.answers);
  const { paddingBottom } = useSafeAreaPadding();

  return (
    <View pointerEvents="box-none" style={styles.layer}>
      <View pointerEvents="none" accessibilityLiveRegion="polite" style={styles.box}>
        <Text size={16} weight="semibold" style={styles.english}>
          {question.question_en}
        </Text>
        <Text size={14} style={styles.vietnamese}>
          {question.question_vi}
        </Text>
      </View>
      <View style={[styles.foot, { paddingBottom }]}>
        <Image source={Pictures.bg_linear} contentFit="fill" style={StyleSheet.absoluteFill} />
        <ScrollView bounces={false} contentContainerStyle={styles.answers}>
          {answers.map((answer, index) => (
            <VideoAnswerItem
              key={index}
              meanEl={answer.answer_en}
              meanVi={answer.answer_vi}
              isChosen={answer === chosen}
              disabled={chosen !== undefined}
              blurTarget={blurTarget}
              handleAnswer={() => onPick(answer)}
            />
          ))}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'space-between' },
  box: {
    gap: ratioW(4),
    // Leaves room for the close icon.
    marginTop: ratioW(48),
    marginHorizontal: ratioW(24),
    padding: ratioW(12),
    borderRadius: ratioW(12),
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  english: { textAlign: 'center', color: CommonColors.white },
  vietnamese: { textAlign: 'center', color: 'rgba(255, 255, 255, 0.63)' },
  foot: { flexShrink: 1 },
  answers: { alignItems: 'center', gap: ratioW(12), paddingVertical: ratioW(24) },
});
