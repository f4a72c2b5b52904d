import type { ComponentType } from 'react';

import type { LessonLearn } from '#/constants/word-lesson-codes';
import { SkipStep } from '#/features/lessons/lesson-base/LessonSteps';

import type { LearnExercise, LearnStepProps } from '../exercise';
import { TabChooseAnswer } from '../steps/choices/TabChooseAnswer';
import { TabChooseMeaning } from '../steps/choices/TabChooseMeaning';
import { TabChooseSentence } from '../steps/choices/TabChooseSentence';
import { VocabularyReview } from '../steps/choices/VocabularyReview';
import { TabFinishPhrase } from '../steps/guessing/TabFinishPhrase';
import { TabGuessingWordThroughPicture } from '../steps/guessing/TabGuessingWordThroughPicture';
import { TabMoveToChooseAnswer } from '../steps/move-to-blank/TabMoveToChooseAnswer';
import { TabRearrange } from '../steps/rearrange/TabRearrange';
import { TabSpeak } from '../steps/speak/TabSpeak';
import { canBeFinished } from './can-be-finished';
import type { Host, StepChoice, StepName } from './dispatch';

const STEPS: Record<Exclude<StepName, 'VocabularyReview'>, ComponentType<LearnStepProps>> = {
  TabChooseAnswer,
  TabChooseMeaning,
  TabChooseSentence,
  TabFinishPhrase,
  TabGuessingWordThroughPicture,
  TabMoveToChooseAnswer,
  TabRearrange,
  TabSpeak,
};

interface Props extends Host {
  exercise: LearnExercise;
  /** Chooses the step for a type of exercise. */
  choose: (type: LessonLearn, host: Host) => StepChoice;
  onNext: () => void;
}

/**
 * Shows an exercise in the step that the player chooses for it. The step stays mounted when the learner
 * changes the answer mode.
 */
export function ExerciseStep({ exercise, choose, onNext, ...host }: Props) {
  const choice = choose(exercise.type, host);
  if (!canBeFinished(choice, exercise.data)) return <SkipStep onNext={onNext} />;

  const { step, ...props } = choice;
  if (step === 'VocabularyReview') {
    return <VocabularyReview {...props} data={exercise} isLoading={false} onNext={onNext} />;
  }
  const Step = STEPS[step];
  return <Step {...props} data={exercise.data} isLoading={false} onNext={onNext} />;
}
