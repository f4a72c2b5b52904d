import type { StyleProp, ViewStyle } from 'react-native';

import type { SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { ParamsOf } from '#/services/navigation';

import type { SuggestLesson, TopicLesson } from './topics';

/** The texts and the picture of the introduction before a lesson, and the lesson's screen. */
export interface TransitionParams<Name extends TransitionTarget = TransitionTarget> {
  title?: string | null;
  message?: string | null;
  subMessage?: string;
  thumbnail?: string | null;
  /** Shows a bar in place of the button. The lesson opens when the bar is full. */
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

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.TRANSITION_SCREEN]: TransitionParams;
    [SCREEN_NAME.LEARN_PRACTICE_SCREEN]: { isPractice: true };
    [SCREEN_NAME.VIDEO_ROUTE_SCREEN]: { stage_summary_video: string };
    [SCREEN_NAME.PRACTICE_STACK]: OfPlan & {
      data: Pick<TopicLesson | SuggestLesson, 'lesson_id'>;
      /** No screen reads this. */
      isFromLearnfeed?: true;
    };
  }
}
