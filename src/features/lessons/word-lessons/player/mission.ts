import { SCREEN_NAME } from '#/constants/route-names';
import { LEARN_TYPE } from '#/constants/server-codes';
import { REPORT_FEATURE } from '#/constants/tracking';
import type { LessonRequest } from '#/features/lessons/lesson-base/requests';
import { GlobalVariable } from '#/services/global-variable';
import { replace } from '#/services/navigation';
import type { RequestPayload } from '#/store/answer';

import type { LearnExercise } from '../exercise';
import { requestPracticeLevel, type LearnWordLesson } from '../requests';
import type { LearnWordParams } from '../route-params';
import { practisedIn } from './exercise-kinds';

export const isPhraseLesson = ({ type }: LearnWordParams) =>
  type === LEARN_TYPE.HOC_CUM || type === LEARN_TYPE.ON_CUM;

export const learnedIn = (params: LearnWordParams) => (isPhraseLesson(params) ? 'PHRASE' : 'WORD');

export const lessonRequest = (params: LearnWordParams): LessonRequest => ({
  level_id: params.level_id || 1,
  type_learn: learnedIn(params),
  release_version: GlobalVariable.appVersion,
});

/**
 * Requests a review. Takes the payload of a lesson request, but drops its `data`, because a review belongs
 * to no level.
 */
export const requestReview = (request: RequestPayload<LessonRequest, LearnWordLesson>) =>
  requestPracticeLevel({ ...request, data: {} });

/** The IDs of the missions that the steps' results count for. If a mission isn't known, its ID is 1. */
export const missionsOf = ({ data, ...params }: LearnWordParams) => ({
  level: data?.level_mission_user_id || params.level_mission_user_id || 1,
  levelMissionId:
    data?.level_mission_user_id_vocabulary || params.level_mission_user_id_vocabulary || 1,
});

/**
 * The feature that a problem report is about: words or phrases. If `params` doesn't say which, as in a
 * review, the exercise decides.
 */
export function reportFeature(params: LearnWordParams, exercise?: LearnExercise) {
  const isWordMission = params.type === LEARN_TYPE.HOC_TU || params.type === LEARN_TYPE.ON_TU;
  const isPhrase =
    isPhraseLesson(params) ||
    (!isWordMission && exercise && practisedIn(exercise.type) === 'PHRASE');
  return isPhrase ? REPORT_FEATURE.learn_feed_hoc_cum : REPORT_FEATURE.learn_feed_hoc_tu;
}

interface Result {
  turnPlay?: number;
  maxComboCorrect: number;
  /** The word of the last exercise. */
  word?: string;
}

/**
 * Replaces a finished lesson of words or phrases with the screen that follows it, so that nothing leads back
 * into the lesson. `FINISH_LEARNING_SCREEN` also reports the result to the server.
 */
export function handleFinish(params: LearnWordParams, { turnPlay, maxComboCorrect, word }: Result) {
  const { data, isSkipFinish, isPractice, isRelearn = false, level_id } = params;
  if (isSkipFinish) {
    replace(SCREEN_NAME.CREATE_STAGE_ABTESTING_SCREEN, { ...data, word: word ?? '' });
    return;
  }
  replace(SCREEN_NAME.FINISH_LEARNING_SCREEN, {
    data,
    turnPlay: turnPlay ?? 0,
    type_learn: learnedIn(params),
    isPractice,
    isRelearn,
    maxComboCorrect,
    levelId: isPractice ? level_id : lessonRequest(params).level_id,
  });
}
