import { planOf } from '#/features/course/learning-plans/of-plan';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import { FreeTalkScreen } from './FreeTalkScreen';

const TalkStep = (step: StudyStepProps) => (
  <FreeTalkScreen
    lesson_detail_id={step.lesson_detail_id}
    lesson_id={step.lesson_id}
    turnPlay={step.turnPlay}
    isOnboardFlow={step.isOnboardFlow}
    {...planOf(step)}
    learnAgain={step.learnAgain}
    toNextModule={step.onNext}
    onPass={step.onNext}
    handleClose={step.handleClose}
    handleCloseWithChat={step.handleCloseWithChat}
  />
);

export default {
  MINI_PRODUCE: TalkStep,
  PRACTICE: (step: StudyStepProps) => <TalkStep {...step} isOnboardFlow={false} />,
} satisfies StepPlayers;
