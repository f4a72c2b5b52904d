import { SCREEN_NAME, STACK_NAME, type RouteName } from '#/constants/route-names';
import { LEARN_TYPE, type LearnType } from '#/constants/server-codes';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { TransitionParams, TransitionTarget } from '#/features/course/learn-feed/route-params';
import type { LearnWordParams } from '#/features/lessons/word-lessons/route-params';
import type { MissionContent } from '#/features/sounds/pronunciation/course';
import { missionLesson } from '#/features/sounds/pronunciation/mission-lesson';
import type { ApiResponse } from '#/services/http/types';
import type { ParamsOf } from '#/services/navigation';
import type { RootState } from '#/store/state';
import type { Id } from '#/utils/id';

/** A screen and its parameters. */
export type Destination = {
  [Name in RouteName]: undefined extends ParamsOf<Name>
    ? { route: Name; params?: ParamsOf<Name> }
    : { route: Name; params: ParamsOf<Name> };
}[RouteName];

type ContentReply = ApiResponse<MissionContent | undefined>;

/** The requests that can be sent before a mission opens, and the types of their replies. */
interface Answers {
  content: ContentReply;
  lesson: unknown;
  situation: Record<string, unknown>;
  stageReview: unknown;
  certificate: object;
}

type Question = {
  [Request in keyof Answers]: {
    request: Request;
    /** Returns the screen to which the reply leads. */
    lead: (answer: Answers[Request]) => Destination;
  };
}[keyof Answers];

/** What a press on a mission does: it opens a screen, at once or after a request. */
export type Step = Destination | Question;

/** The selected level and stage of a road. */
export type Place = Pick<RootState['stage'], 'selectedLevelId' | 'selectedStageId'>;

export const firstOf = ({ mission = [] }: LevelInfo, ...types: LearnType[]) =>
  mission.find(({ type_learn_symbol }) => types.includes(type_learn_symbol));

/** The introduction that the learner reads before a level's lesson. */
export const introOf = ({ intro_title, intro_content, intro_image }: LevelInfo) => ({
  title: intro_title || null,
  message: intro_content || null,
  thumbnail: intro_image,
  showProgress: true,
});

export const afterIntro = <Name extends TransitionTarget>(
  level: LevelInfo,
  toScreen: Name,
  paramsToScreen: TransitionParams<Name>['paramsToScreen'],
): Destination => ({
  route: SCREEN_NAME.TRANSITION_SCREEN,
  params: { ...introOf(level), toScreen, paramsToScreen } as TransitionParams,
});

const PHRASES: LearnType[] = [LEARN_TYPE.HOC_CUM, LEARN_TYPE.ON_CUM];

/**
 * Returns the parameters of a word or phrase lesson. What the learner does in it also counts for the level's
 * review.
 */
export function lessonOf(
  { type_learn_symbol: type, level_mission_user_id }: LevelMission,
  level: LevelInfo,
  level_id: Id | null,
): LearnWordParams {
  const review = firstOf(level, PHRASES.includes(type) ? LEARN_TYPE.ON_CUM : LEARN_TYPE.ON_TU);
  return {
    level_id,
    level_mission_user_id,
    level_mission_user_id_vocabulary: review?.level_mission_user_id,
    type,
    level_view_id: level.level_view_id,
  };
}

/**
 * Returns where a mission leads, for the types of missions whose screen stays the same when the learner
 * repeats them. Returns undefined for all other types. If the server sends no video for a video mission, the
 * learner chooses one from a list. For dubbing, `videosToDub` opens this list.
 */
export function sharedStep(
  { type_learn_symbol: type, level_mission_user_id }: LevelMission,
  videosToDub: Destination,
): Step | undefined {
  switch (type) {
    case LEARN_TYPE.ipa_learn_pair:
    case LEARN_TYPE.ipa_div_pair:
    case LEARN_TYPE.ipa_practice:
      return {
        request: 'content',
        lead: (content) => ({
          route: SCREEN_NAME.LEARN_IPA_SCREEN,
          params: missionLesson(type, level_mission_user_id, content),
        }),
      };
    case LEARN_TYPE.XEM_VIDEO:
      return {
        request: 'content',
        lead: ({ data }) =>
          data?.id
            ? { route: SCREEN_NAME.DETAIL_VIDEO_SCREEN, params: { id: data.id } }
            : { route: SCREEN_NAME.LIBRARY_VIDEO_SCREEN },
      };
    case LEARN_TYPE.LONG_TIENG:
      return {
        request: 'content',
        lead: ({ data }) =>
          data?.video?.id
            ? {
                route: SCREEN_NAME.VIDEO_LEARNING,
                params: { id: data.video.id, initTab: 'dubbing' },
              }
            : videosToDub,
      };
    case LEARN_TYPE.TRA_TU:
      return { route: STACK_NAME.GYM_STACK, params: { screen: SCREEN_NAME.DICTIONARY_SCREEN } };
    default:
      return undefined;
  }
}
