import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

import type { LearnTypeOutline, LessonData, StepData } from './records';
import type { NextAction, StudyStepProps } from './step';

export interface StudyScreenParams extends OfPlan {
  lesson_id?: Id | null;
  learn_type?: LearnTypeOutline;
  /** The mission that holds the lesson. */
  data?: { level_mission_user_id?: Id };
  /** A lesson that the caller has fetched already. */
  dataSave?: LessonData;
  /** False: the lesson earns no points in the league. */
  isCountScore?: boolean;
  /** Callers tell these two; the lesson's record decides. */
  isFromLearnFeed?: boolean;
  isOnboardFlow?: boolean;
}

/** What the screen of a step gets, besides the way on. */
type StepParams<Field extends keyof StudyStepProps> = Pick<StudyStepProps, Field | 'onNext'>;

/** These get the step's content in place of its whole record. */
type Content = { data: object };

export interface ProduceVideoScreenParams extends Pick<
  StudyStepProps,
  | 'data'
  | 'level_mission_user_id'
  | 'lesson_id'
  | 'lesson_detail_id'
  | 'isOnboardFlow'
  | 'fromLearningPlan'
  | 'fromLearningChoice'
  | 'saveData'
  | 'handleCloseWithChat'
> {
  fromOnBroad: boolean;
  isFromLearnFeed: boolean;
  toNextModule: NextAction;
}

/** Routes that a lesson opens, for its steps and at its end. A campaign can open the talk as well. */
declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.STUDY_SCREEN]: StudyScreenParams;
    [SCREEN_NAME.PRODUCE_VIDEO_SCREEN]: ProduceVideoScreenParams | undefined;
    [SCREEN_NAME.LOADING_POBO_SCREEN]: { data: StepData['loading_screen']; onNext: () => void };
    [MODAL_NAME.SELVAN_SCREEN]: StepParams<'data'>;
    [MODAL_NAME.DO_YOU_KNOW_SCREEN]: StepParams<'data'>;
    [MODAL_NAME.SURVEY_LEVEL_SCREEN]: StepParams<'data' | 'isOnboardFlow' | 'saveData'>;
    [MODAL_NAME.SATISFACTION_SURVEY_SCREEN]: StepParams<'data' | 'isOnboardFlow' | 'saveData'>;
    [MODAL_NAME.REPLAY_AUDIO_SCREEN]: StepParams<'data' | 'isOnboardFlow'>;
    [MODAL_NAME.SUMMARY_LEARN_SCREEN]: StepParams<'data' | 'isOnboardFlow' | 'lesson_data'>;
    [MODAL_NAME.ABSOLUTE_LEARN_SCREEN]: StepParams<'isOnboardFlow'> &
      Content & { lessonDetailId?: Id };
    [MODAL_NAME.MKT_VIDEO_SCREEN]: StepParams<'lesson_detail_id' | 'saveData' | 'isOnboardFlow'> &
      Content;
  }
}
