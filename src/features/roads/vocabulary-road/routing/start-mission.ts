import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { LearnWordParams } from '#/features/lessons/word-lessons/route-params';
import type { Id } from '#/utils/id';

import { afterIntro, firstOf, introOf, lessonOf, sharedStep, type Place, type Step } from './steps';

interface Names {
  name?: string | null;
  username?: string;
}

/** Part of the name that the server gives to learners who haven't entered one. */
const NAMELESS = 'học viên the lumora';

function hasName({ name, username }: Names) {
  const given = [name, username].filter((text) => !!text);
  return given.length > 0 && !given.some((text) => text?.toLowerCase().includes(NAMELESS));
}

const unfinished = ({ mission }: LevelInfo) =>
  mission?.find(({ is_done_mission }) => is_done_mission === false);

/**
 * Returns the first mission that isn't done. If there is none, returns the first lesson or review of words,
 * phrases or structures.
 */
export const nextMission = (level: LevelInfo) =>
  unfinished(level) ??
  firstOf(
    level,
    LEARN_TYPE.HOC_TU,
    LEARN_TYPE.HOC_CUM,
    LEARN_TYPE.HOC_CAU_TRUC,
    LEARN_TYPE.ON_TU,
    LEARN_TYPE.ON_CUM,
    LEARN_TYPE.ON_CAU_TRUC,
  );

/**
 * Returns the parameters of a word or phrase lesson. If the level ends with the questions for the learning
 * path (`LO_TRINH`), the lesson also gets what it needs to lead on to them.
 */
function startedLesson(
  mission: LevelMission,
  level: LevelInfo,
  level_id: Id | null,
): LearnWordParams {
  if (!firstOf(level, LEARN_TYPE.LO_TRINH)) return lessonOf(mission, level, level_id);

  const learn = firstOf(level, LEARN_TYPE.HOC_TU, LEARN_TYPE.HOC_CUM);
  const review = firstOf(level, LEARN_TYPE.ON_TU, LEARN_TYPE.ON_CUM);
  const type = learn?.type_learn_symbol;
  const missions = {
    level_mission_user_id: learn?.level_mission_user_id,
    level_mission_user_id_vocabulary: review?.level_mission_user_id,
    level_view_id: level.level_view_id,
  };
  return unfinished(level)
    ? { level_id, type, isSkipFinish: true, data: { ...introOf(level), ...missions } }
    : { level_id, type, ...missions };
}

/**
 * Returns where the main button of the level's card leads. Undefined if the app has no screen for the
 * mission.
 */
export function startMission(
  mission: LevelMission,
  level: LevelInfo,
  { selectedLevelId, selectedStageId }: Place,
  learner: Names,
): Step | undefined {
  const { type_learn_symbol, level_mission_user_id } = mission;

  switch (type_learn_symbol) {
    case LEARN_TYPE.HOC_TU:
    case LEARN_TYPE.ON_TU:
      return afterIntro(
        level,
        SCREEN_NAME.LEARN_WORD_SCREEN,
        startedLesson(mission, level, selectedLevelId),
      );
    case LEARN_TYPE.HOC_CUM:
    case LEARN_TYPE.ON_CUM:
      return afterIntro(
        level,
        SCREEN_NAME.LEARN_PHRASE_SCREEN,
        startedLesson(mission, level, selectedLevelId),
      );
    case LEARN_TYPE.HOC_CAU_TRUC:
    case LEARN_TYPE.ON_CAU_TRUC:
      return afterIntro(level, SCREEN_NAME.STRUCT_PHRASE, {
        level_id: selectedLevelId,
        level_mission_user_id,
      });
    case LEARN_TYPE.NGHE_HIEU:
      return {
        route: SCREEN_NAME.LISTENING_SCREEN,
        params: { level_mission_user_id, isFromHome: true },
      };
    case LEARN_TYPE.GIAO_TIEP:
      return { route: SCREEN_NAME.STUDY_SCREEN, params: { data: { level_mission_user_id } } };
    case LEARN_TYPE.AI_LUMORA:
      return {
        route: SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED,
        params: { item: mission, isFromLearnfeed: true },
      };
    case LEARN_TYPE.TEST_CUOI_CHANG:
      return {
        route: SCREEN_NAME.BEGIN_TEST_SCREEN,
        params: { stage_id: selectedStageId, level_mission_user_id },
      };
    case LEARN_TYPE.DANH_GIA_CHANG:
      return { request: 'stageReview', lead: () => ({ route: SCREEN_NAME.COMPLETE_ROUTE }) };
    case LEARN_TYPE.LO_TRINH:
      return { route: hasName(learner) ? SCREEN_NAME.QUESTION_JOB : SCREEN_NAME.NAME_INPUT };
    case LEARN_TYPE.CHUNG_CHI_HOAN_THANH:
      return {
        request: 'certificate',
        lead: (data) => ({ route: SCREEN_NAME.CONGRATULATIONS_SCREEN, params: { data } }),
      };
    default:
      return sharedStep(mission, { route: SCREEN_NAME.LIST_VOICE_OVER_SCREEN });
  }
}
