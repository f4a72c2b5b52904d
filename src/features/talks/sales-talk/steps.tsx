/*
 * Plays the sales talk if the step's content names a bot. Without a `bot_id` there is nobody to
 * open a talk with, so it renders `NextQuestion` instead.
 */
import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { SaleConversationData } from './content';
import { SaleConversationTab } from './SaleConversationTab';

export default {
  SALE_CONVERSATION: (step: StudyStepProps<SaleConversationData>) =>
    step.data.data.bot_id === undefined ? (
      <NextQuestion onNext={step.onNext} />
    ) : (
      <SaleConversationTab {...step} data={step.data.data} />
    ),
} satisfies StepPlayers;
