import { StyleSheet, View } from 'react-native';

import { GlobalImage } from '#/components/loaders/GlobalImage';
import { Shimmer } from '#/components/loaders/Shimmer';
import { countUp, resetCount } from '#/components/steps/counters';
import { StepFrame } from '#/components/steps/StepFrame';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { CommonColors } from '#/theme/colors';
import { ratioBelow189 } from '#/theme/scale';
import { CommonSize } from '#/theme/sizes';

import type { StepProps } from '../../exercise';
import { LetterKeyboard } from '../letters/LetterKeyboard';
import { useLetterInput } from '../letters/use-letter-input';
import { QuestionPlaceholder } from '../QuestionPlaceholder';
import { SpeakComponent } from '../speak/SpeakComponent';
import { useSpellingEnd } from './spelling-end';
import { SpellingQuestion } from './SpellingQuestion';
import { TypingArea, useTypingToast } from './TypingArea';

export type TabGuessingWordThroughPictureProps = StepProps<
  'isLoading' | 'isTyping' | 'totalCorrect'
>;

/** The learner names what a picture shows, by typing or by saying it. */
export function TabGuessingWordThroughPicture({
  isLoading,
  ...exercise
}: TabGuessingWordThroughPictureProps) {
  useEndStudyView('guessing_word_through_picture');
  if (!isLoading) return <Exercise {...exercise} />;
  return (
    <StepFrame>
      <View style={styles.picture}>
        <Shimmer style={styles.placeholder} />
      </View>
      <QuestionPlaceholder />
    </StepFrame>
  );
}

function Exercise({
  data = {},
  onNext,
  isTyping = false,
  totalCorrect,
}: TabGuessingWordThroughPictureProps) {
  const { fading, onDone, handleAudio } = useSpellingEnd(data.audio, onNext);
  const [toast, react] = useTypingToast();

  const letters = useLetterInput({
    word: data.word,
    isTyping,
    onSubmit(isRight, wrongCount) {
      react(isRight, wrongCount);
      if (wrongCount) resetCount(totalCorrect);
      else countUp(totalCorrect);
      if (isRight) onDone();
    },
  });

  const footer = isTyping ? (
    <TypingArea toast={toast}>
      <LetterKeyboard {...letters.keyboard} />
    </TypingArea>
  ) : (
    <View pointerEvents={letters.isDone ? 'none' : 'auto'}>
      <SpeakComponent word={letters.word} onSpeakFinish={letters.takeSpoken} />
    </View>
  );

  return (
    <StepFrame fading={fading} footer={footer}>
      {/* Without an address, the picture would be an empty space. */}
      {!!data.image && (
        <GlobalImage
          source={{ uri: data.image }}
          contentFit="contain"
          accessibilityLabel="Tranh của từ cần đoán"
          style={styles.picture}
        />
      )}
      <SpellingQuestion
        {...letters.view}
        instruction={data.description ?? 'NHÌN TRANH ĐOÁN TỪ'}
        isTyping={isTyping}
        data={{ word: letters.word }}
        handleAudio={handleAudio}
      />
    </StepFrame>
  );
}

const styles = StyleSheet.create({
  placeholder: { borderRadius: 0 },
  picture: {
    height: (CommonSize.srcWidth * (ratioBelow189 ? 7 : 10)) / 16,
    backgroundColor: CommonColors.white,
  },
});
