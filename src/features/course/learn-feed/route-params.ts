import type { StyleProp, ViewStyle } from 'react-native';

import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { ParamsOf } from '#/services/navigation';

import type { SuggestLesson, TopicLesson } from './topics';

/** Texts and picture before a lesson, and the lesson itself. */
export interface TransitionParams<Name extends TransitionTarget = TransitionTarget> {
  title?: string | null;
  message?: string | null;
  subMessage?: string;
  thumbnail?: string | null;
  /** A bar fills, and the lesson opens by itself. */
  showProgress?: boolean;
  progressStyle?: StyleProp<ViewStyle>;
  toScreen?: Name;
  paramsToScreen?: ParamsOf<Name>;
}

export type TransitionTarget =
  | typeof SCREEN_NAME.LEARN_WORD_SCREEN
  | typeof SCREEN_NAME.LEARN_PHRASE_SCREEN
  | typeof SCREEN_NAME.STRUCT_PHRASE
  | typeof SCREEN_NAME.LEARN_PRACTICE_SCREEN;

/** Routes that the Learn tab opens, and their features don't name yet. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.TRANSITION_SCREEN]: TransitionParams;
    [SCREEN_NAME.LEARN_PRACTICE_SCREEN]: { isPractice: true };
    [SCREEN_NAME.VIDEO_ROUTE_SCREEN]: { stage_summary_video: string };
    [SCREEN_NAME.PRACTICE_STACK]: OfPlan & {
      data: Pick<TopicLesson | SuggestLesson, 'lesson_id'>;
      isFromLearnfeed?: true;
    };
  }
}
