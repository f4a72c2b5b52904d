import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { loadOutline } from './outline/load';

/** The Quibo tab, and the talks with the tutor that are opened from there and from lessons. */
export const aiTutor: Feature = {
  screens: {
    [SCREEN_NAME.AI_TALKING_SUMMARY_SCREEN]: () => import('./small-screens/AITalkingSummaryScreen'),
    [SCREEN_NAME.AI_LIST_MISSION_SCREEN]: () => import('./small-screens/AIListMissionScreen'),
    [MODAL_NAME.MODAL_DELIBERATE_PRACTICE]: () => import('./small-screens/ModalDeliberatePractice'),
    [SCREEN_NAME.AI_TALKING_SCREEN]: () => import('./talks/AITalkingScreen'),
    [SCREEN_NAME.AI_TALKING_USER_SCREEN]: () => import('./talks/AITalkingUserScreen'),
    [SCREEN_NAME.AI_TALKING_PARAGRAPH_SCREEN]: () => import('./talks/AiTalkingParagraphScreen'),
    [SCREEN_NAME.HOME_AI_SCREEN]: () => import('./home/HomeAIScreen'),
    [SCREEN_NAME.SEARCH_QUIBO_SCREEN]: () => import('./search/SearchQuiboScreen'),
    [SCREEN_NAME.SITUATION_OUTLINE]: loadOutline,
    [SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED]: loadOutline,
    [SCREEN_NAME.SITUATION_OUTLINE_WHITHOUT_ANIMATION]: loadOutline,
    [SCREEN_NAME.SENTENCE_PATTERN_SCREEN]: () => import('./patterns/SentencePatternScreen'),
    [SCREEN_NAME.CREATE_SITUATION_SCREEN]: () => import('./own-situation/CreateSituationScreen'),
    [SCREEN_NAME.SITUATION_LOADING_SCREEN]: () => import('./own-situation/SituationLoadingScreen'),
    [SCREEN_NAME.RESULT_SCREEN]: () => import('./result/ResultScreen'),
  },
};
