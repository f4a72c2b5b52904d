import type { ReactNode } from 'react';

import type { LearnStepData } from '#/features/lessons/word-lessons/exercise';
import { VocabularyReview } from '#/features/lessons/word-lessons/steps/choices/VocabularyReview';
import { TabGuessingWordThroughPicture } from '#/features/lessons/word-lessons/steps/guessing/TabGuessingWordThroughPicture';
import { TabRearrange } from '#/features/lessons/word-lessons/steps/rearrange/TabRearrange';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

type Step = StudyStepProps<LearnStepData>;

/**
 * Wraps an exercise. If a step has no word to say, it shows a button to the next question in place of the
 * exercise.
 */
const spoken = (draw: (step: Step) => ReactNode) => (step: Step) =>
  step.data.data.word ? draw(step) : <NextQuestion onNext={step.onNext} />;

/** Exercises of the word lessons that study lessons reuse unchanged. The learner answers them by voice. */
export default {
  GUESSING_IMAGE: spoken(({ data, onNext }) => (
    <TabGuessingWordThroughPicture data={data.data} isTyping={false} onNext={onNext} />
  )),
  LISTEN_ARRANGE_WORD_SPEAK: spoken(({ data, onNext }) => (
    <TabRearrange data={data.data} isTyping={false} onNext={onNext} />
  )),
  LISTEN_VIDEO_WORD_SPEAK: spoken(({ data, onNext }) => (
    <VocabularyReview data={data} isTyping={false} type="WORD" isChooseFull onNext={onNext} />
  )),
} satisfies StepPlayers;
