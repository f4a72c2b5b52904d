/*
 * Opens the lesson steps that have a screen of their own. `ROUTE_STEPS` maps each such type to a
 * function that navigates with the step's props, and `openerOf` looks that function up. The opened
 * screen hands control back through the step's `onNext`, and the screens of steps that save
 * themselves also get `saveData`. `isNewNextAction` then tells the lesson whether the finished
 * step still has to be saved.
 */
import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import type { ScreenType } from '#/constants/study-step-codes';
import { planOf } from '#/features/course/learning-plans/of-plan';
import { navigate } from '#/services/navigation';

import type { LessonData, StepData, StepRecord } from '../records';
import type { StudyStepProps } from '../step';

type Step = StudyStepProps<StepData>;
type OpenStep = (step: Step) => void;

/**
 * Wraps a step in a lesson without other steps, as the tutor's screens expect, and adds the step's id to its
 * content.
 */
const handleFormatDataForGPTProduce = ({ data, lesson_id, turnPlay }: Step): LessonData => {
  const content = { ...data.data, lesson_detail_id: data.lesson_detail_id };
  return { lesson_id, lesson_turn_play: turnPlay, lesson_details: [{ data: content }] };
};

function openTutor(step: Step) {
  const openOutline = () =>
    navigate(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      item: handleFormatDataForGPTProduce(step),
      notNeedCallApi: true,
      isFromLearnfeed: true,
      isOnboardFlow: step.isOnboardFlow,
      lessonId: step.lesson_id,
      isResetStack: true,
      isSkipSummaryScreen: true,
      ...planOf(step),
      onNext: step.onNext,
      saveData: step.saveData,
    });

  const { loading_screen } = step.data.data;
  // Only an image brings up the loading screen: with just a title, the outline opens at once.
  // Otherwise the outline waits for that screen's `onNext`.
  if (!loading_screen?.image) openOutline();
  else navigate(SCREEN_NAME.LOADING_POBO_SCREEN, { data: loading_screen, onNext: openOutline });
}

const ROUTE_STEPS = {
  GPT_PRODUCE: openTutor,

  CONVERSATION: (step) =>
    navigate(SCREEN_NAME.PRODUCE_VIDEO_SCREEN, {
      level_mission_user_id: step.level_mission_user_id,
      lesson_id: step.lesson_id,
      lesson_detail_id: step.lesson_detail_id,
      data: step.data,
      fromOnBroad: false,
      isFromLearnFeed: false,
      isOnboardFlow: step.isOnboardFlow,
      ...planOf(step),
      toNextModule: step.onNext,
      saveData: step.saveData,
      handleCloseWithChat: step.handleCloseWithChat,
    }),

  ANIMATION_BREAK: ({ data, onNext }) => navigate(MODAL_NAME.SELVAN_SCREEN, { data, onNext }),

  ANIMATION_MOTIVATE: ({ data, onNext }) =>
    navigate(MODAL_NAME.DO_YOU_KNOW_SCREEN, { data, onNext }),

  LEVEL_ASSESSMENT: ({ isOnboardFlow, data, onNext, saveData }) =>
    navigate(MODAL_NAME.SURVEY_LEVEL_SCREEN, { isOnboardFlow, data, onNext, saveData }),

  ONBOARD_LESSON_ASSESSMENT: ({ isOnboardFlow, data, onNext, saveData }) =>
    navigate(MODAL_NAME.SATISFACTION_SURVEY_SCREEN, { isOnboardFlow, data, onNext, saveData }),

  ROADMAP_ACHIEVEMENT: ({ isOnboardFlow, data, onNext }) =>
    navigate(MODAL_NAME.REPLAY_AUDIO_SCREEN, { isOnboardFlow, data, onNext }),

  ONBOARD_SUMMARY: ({ isOnboardFlow, data, lesson_data, onNext }) =>
    navigate(MODAL_NAME.SUMMARY_LEARN_SCREEN, { isOnboardFlow, data, lesson_data, onNext }),

  // Takes the content out of the step's record, because this screen expects `data` without the
  // record around it.
  SUMMARY_MOTIVATE: ({ isOnboardFlow, lesson_detail_id, data: { data }, onNext }) =>
    navigate(MODAL_NAME.ABSOLUTE_LEARN_SCREEN, {
      isOnboardFlow,
      lessonDetailId: lesson_detail_id,
      data,
      onNext,
    }),

  MKT_VIDEO: ({ data: { data }, lesson_detail_id, onNext, saveData, isOnboardFlow }) =>
    navigate(MODAL_NAME.MKT_VIDEO_SCREEN, {
      data,
      lesson_detail_id,
      onNext,
      saveData,
      isOnboardFlow,
    }),
} satisfies Partial<Record<ScreenType, OpenStep>>;

/**
 * A `Map`, because the type can be any string from the server, or undefined. A plain object would
 * also find inherited names such as `constructor`.
 */
const openers = new Map<string | undefined, OpenStep>(Object.entries(ROUTE_STEPS));

/**
 * Returns the function that opens a step's own screen above the lesson. Undefined for types that play inside
 * the lesson.
 */
export const openerOf = (type?: string) => openers.get(type);

/**
 * These are the same steps that receive `saveData` above. Keep the two in line: in an onboarding
 * lesson, a listed step isn't saved again when it ends, so one that hadn't saved itself would lose
 * its result. Outside the onboarding the list has no effect, because `isNewNextAction` is false
 * there. `satisfies` rejects a name that isn't in `ROUTE_STEPS`.
 */
const SAVING_THEMSELVES: unknown[] = [
  'CONVERSATION',
  'GPT_PRODUCE',
  'LEVEL_ASSESSMENT',
  'ONBOARD_LESSON_ASSESSMENT',
  'MKT_VIDEO',
] satisfies (keyof typeof ROUTE_STEPS)[];

/** Whether a step of an onboarding lesson has already saved itself when it ends. */
export const isNewNextAction = (
  { type }: StepRecord,
  { isOnboarding, isRetentionFlow }: { isOnboarding: boolean; isRetentionFlow: boolean },
) =>
  isOnboarding &&
  (SAVING_THEMSELVES.includes(type) || (isRetentionFlow && type === 'ONBOARD_SUMMARY'));
