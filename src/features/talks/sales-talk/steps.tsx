import { NextQuestion } from '#/features/study/study-lessons/NextQuestion';
import type { StepPlayers, StudyStepProps } from '#/features/study/study-lessons/step';

import type { SaleConversationData } from './content';
import { SaleConversationTab } from './SaleConversationTab';

export default {
  SALE_CONVERSATION: ({ data, onNext, saveData }: StudyStepProps<SaleConversationData>) =>
    data.data.bot_id === undefined ? (
      <NextQuestion onNext={onNext} />
    ) : (
      <SaleConversationTab data={data.data} onNext={onNext} saveData={saveData} />
    ),
} satisfies StepPlayers;
