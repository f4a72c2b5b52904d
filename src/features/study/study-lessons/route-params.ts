import type { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import type { Id } from '#/utils/id';

import type { LearnTypeOutline, LessonData, StepData } from './records';
import type { NextAction, StudyStepProps } from './step';

export interface StudyScreenParams extends OfPlan {
  lesson_id?: Id | null;
  learn_type?: LearnTypeOutline;
  /** The mission that the lesson belongs to. */
  data?: { level_mission_user_id?: Id };
  /** The lesson, if the caller has already loaded it. */
  dataSave?: LessonData;
  /** `false` if the lesson earns no points in the league. */
  isCountScore?: boolean;
  /**
   * Whether a mission in the learner's first situation ends with the screen that shows their progress
   * towards its role-play. True by default.
   */
  isFromLearnFeed?: boolean;
  /** Unused: the lesson's record says whether it belongs to the onboarding. */
  isOnboardFlow?: boolean;
}

/** The parameters of a screen that plays one step: the given props of the step, and `onNext`. */
type StepParams<Field extends keyof StudyStepProps> = Pick<StudyStepProps, Field | 'onNext'>;

/** The parameters of screens that get only the step's content as `data`, not its whole record. */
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
  /** Whether a talk in the learner's first situation ends with its points instead of a summary. */
  isFromLearnFeed: boolean;
  toNextModule: NextAction;
}

/**
 * The lesson's own route, and those of the screens that play single steps. A campaign can open
 * `PRODUCE_VIDEO_SCREEN`, the talk with a person on film, without parameters.
 */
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
