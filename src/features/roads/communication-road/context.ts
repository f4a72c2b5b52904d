import { createContext, type Dispatch, type SetStateAction } from 'react';

import type { OnboardTopic, SuggestLesson } from '#/features/course/learn-feed/topics';

import type { StructurePractice } from './road';

/** The data that the components of the communication road share. */
export interface SituationHome {
  lesson_suggest_data?: SuggestLesson;
  structure_practice?: StructurePractice | null;
  isShowSwitchClassifyButton?: boolean;
  isShowBtnSearchTopic?: boolean;
  onBoardTopic?: OnboardTopic;
}

export type SetSituationHome = Dispatch<SetStateAction<SituationHome>>;

export const SituationHomeContext = createContext<SituationHome>({
  lesson_suggest_data: {
    lesson_name: 'What is your problem?',
    is_continue: true,
    is_first_lesson: false,
  },
  structure_practice: null,
});
