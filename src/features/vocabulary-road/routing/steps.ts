import { LEARN_TYPE, type LearnType } from '#/constants/server-codes';
import { IPA_TYPE, type IpaType } from '#/constants/pronunciation-codes';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import type {
  LearnWordParams,
  TransitionParams,
  TransitionTarget,
} from '#/features/learn-feed/route-params';
import type { Id, LevelInfo, LevelMission } from '#/features/learn-feed/store/road';
import type { IpaSelection, MissionContent } from '#/features/pronunciation/store/actions';
import type { ApiResponse } from '#/services/http/types';
import type { ParamsOf } from '#/services/navigation';
import type { RootState } from '#/store/state';

/** A screen, and what it is given. */
export type Destination = {
  [Name in RouteName]: undefined extends ParamsOf<Name>
    ? { route: Name; params?: ParamsOf<Name> }
    : { route: Name; params: ParamsOf<Name> };
}[RouteName];

type ContentReply = ApiResponse<MissionContent | undefined>;

/** What the server can be asked before a mission opens, and what it answers. */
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
    /** Where the answer leads. */
    lead: (answer: Answers[Request]) => Destination;
  };
}[keyof Answers];

/** What a press on a mission does: it opens a screen, at once or after a request. */
export type Step = Destination | Question;

/** Where the learner stands on the road. */
export type Place = Pick<RootState['stage'], 'selectedLevelId' | 'selectedStageId'>;

export const firstOf = ({ mission = [] }: LevelInfo, ...types: LearnType[]) =>
  mission.find(({ type_learn_symbol }) => types.includes(type_learn_symbol));

/** What the learner reads before the lessons of a level. */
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

/** A mission of words or phrases. What is learned counts for the level's review as well. */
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

const IPA_LESSONS: Partial<Record<LearnType, IpaType>> = {
  [LEARN_TYPE.ipa_learn_pair]: IPA_TYPE.HOC_PHAT_AM,
  [LEARN_TYPE.ipa_div_pair]: IPA_TYPE.CAP_TU,
  [LEARN_TYPE.ipa_practice]: IPA_TYPE.LUYEN_TAP,
};

/** The mission's content comes along, so that the lesson need not fetch it. */
export function pronunciationLesson({
  type_learn_symbol,
  level_mission_user_id,
}: LevelMission): Step {
  const type_learn = IPA_LESSONS[type_learn_symbol] ?? IPA_TYPE.HOC_PHAT_AM;
  return {
    request: 'content',
    lead: (reply) => {
      const info: IpaSelection = {
        isFromHome: true,
        type_learn,
        id: reply.data?.course_ipa_id,
        level_mission_user_id,
      };
      return {
        route: SCREEN_NAME.LEARN_IPA_SCREEN,
        params: { data: reply, info: { ...reply, ...info }, infoLession: info, isFromHome: true },
      };
    },
  };
}

/** The mission's video; where it names none, the learner chooses one. */
export const videoToWatch: Step = {
  request: 'content',
  lead: ({ data }) =>
    data?.id === undefined
      ? { route: SCREEN_NAME.LIBRARY_VIDEO_SCREEN }
      : { route: SCREEN_NAME.DETAIL_VIDEO_SCREEN, params: { id: data.id } },
};

/** The same for dubbing, with the list to choose from. */
export const videoToDub = (list: Destination): Step => ({
  request: 'content',
  lead: ({ data }) =>
    data?.video?.id === undefined
      ? list
      : {
          route: SCREEN_NAME.VIDEO_LEARNING,
          params: { id: data.video.id, initTab: 'dubbing' },
        },
});

export const stageReview: Step = {
  request: 'stageReview',
  lead: () => ({ route: SCREEN_NAME.COMPLETE_ROUTE }),
};
