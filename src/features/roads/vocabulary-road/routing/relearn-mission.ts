import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import type { LevelInfo, LevelMission, RoadType } from '#/features/account/way-in/levels';

import { afterIntro, introOf, lessonOf, sharedStep, type Place, type Step } from './steps';

interface Road extends Place {
  branch_type: RoadType | null;
  /** Whether the lessons lead back to the vocabulary road outside the Learn tab. */
  isNewFollowTuVung: boolean;
}

/** Returns where the button "Học lại" leads. It repeats a mission that is done. */
export function relearnMission(
  mission: LevelMission,
  level: LevelInfo,
  { selectedLevelId, selectedStageId, branch_type, isNewFollowTuVung }: Road,
): Step | undefined {
  const { type_learn_symbol, level_mission_user_id } = mission;

  switch (type_learn_symbol) {
    case LEARN_TYPE.HOC_TU:
    case LEARN_TYPE.ON_TU: {
      const lesson = { ...lessonOf(mission, level, selectedLevelId), isRelearn: true };
      if (branch_type === 'TU_VUNG') {
        return afterIntro(level, SCREEN_NAME.LEARN_WORD_SCREEN, lesson);
      }
      if (branch_type !== 'GIAO_TIEP') return undefined;
      return {
        route: SCREEN_NAME.LIST_WORD_SCREEN,
        params: {
          data: {
            level_id: selectedLevelId,
            ...introOf(level),
            toScreen: SCREEN_NAME.LEARN_WORD_SCREEN,
            paramsToScreen: lesson,
          },
        },
      };
    }
    case LEARN_TYPE.HOC_CUM:
    case LEARN_TYPE.ON_CUM:
      return afterIntro(level, SCREEN_NAME.LEARN_PHRASE_SCREEN, {
        ...lessonOf(mission, level, selectedLevelId),
        isRelearn: true,
      });
    case LEARN_TYPE.HOC_CAU_TRUC:
    case LEARN_TYPE.ON_CAU_TRUC:
      return afterIntro(level, SCREEN_NAME.STRUCT_PHRASE, {
        level_id: selectedLevelId,
        level_mission_user_id,
        isRelearn: true,
      });
    case LEARN_TYPE.NGHE_HIEU:
      return {
        request: 'lesson',
        lead: () => ({
          route: SCREEN_NAME.LISTENING_SCREEN,
          params: { level_mission_user_id, isFromHome: true },
        }),
      };
    case LEARN_TYPE.GIAO_TIEP:
      return {
        request: 'lesson',
        lead: () => ({
          route: SCREEN_NAME.STUDY_SCREEN,
          params: { data: { level_mission_user_id } },
        }),
      };
    case LEARN_TYPE.AI_LUMORA:
      return {
        request: 'situation',
        lead: (customData) => ({
          route: SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED,
          params: { item: mission, isFromLearnfeed: true, customData, isPractice: true },
        }),
      };
    case LEARN_TYPE.TEST_CUOI_CHANG:
      return {
        route: SCREEN_NAME.DONE_FINISH_TEST_SCREEN,
        params: { level_mission_user_id, stage_id: selectedStageId, re_learn: true },
      };
    case LEARN_TYPE.DANH_GIA_CHANG:
      return {
        request: 'stageReview',
        lead: () => ({ route: SCREEN_NAME.COMPLETE_ROUTE, params: { isNotRating: true } }),
      };
    default:
      return sharedStep(mission, {
        route: SCREEN_NAME.LIST_VOICE_OVER_SCREEN,
        params: { isFromLearnfeed: isNewFollowTuVung },
      });
  }
}
