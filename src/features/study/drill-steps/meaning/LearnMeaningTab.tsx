/*
 * Entry to a meaning step: it reports the screen, then either hands the question to MeaningChoice
 * or, if no labelled answer is right, offers the next question. The result of the first try
 * travels back as the third argument of `toNextModule`.
 */
import { useEffect } from 'react';

import { LESSON_SITUATION } from '#/constants/tracked-screens';
import { useEndStudyView } from '#/features/lessons/lesson-base/study-view';
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepRecord } from '#/features/study/study-lessons/records';
import type { NextAction } from '#/features/study/study-lessons/step';
import { trackingScreen } from '#/services/tracking';

import { hasRightAnswer, type MeaningQuestion } from './answers';
import { MeaningChoice } from './MeaningChoice';

interface Props {
  data: StepRecord<MeaningQuestion>;
  toNextModule?: NextAction;
  handleUpdateCount?: () => void;
}

export function LearnMeaningTab({ data: { data }, toNextModule, handleUpdateCount }: Props) {
  useEndStudyView('learn_meaning');
  // `void` keeps the effect from returning a value, which React would take for a cleanup function.
  useEffect(() => void trackingScreen(LESSON_SITUATION.LEARN_MEANING_TAB), []);

  // Only a right answer ends MeaningChoice, so without one the learner would be stuck.
  if (!hasRightAnswer(data)) return <NextQuestion onNext={toNextModule} />;
  return (
    <MeaningChoice
      data={data}
      onRight={handleUpdateCount}
      onNext={(isFirstTry) => toNextModule?.(undefined, undefined, isFirstTry)}
    />
  );
}
