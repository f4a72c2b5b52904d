import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import type { OfPlan } from '#/features/course/learning-plans/of-plan';
import { navigate, navigationRef, push, replace, type ParamsOf } from '#/services/navigation';
import type { Id } from '#/utils/id';

import { mayLearn } from './access';
import type { AccessType, LessonType } from './topics';

/**
 * A lesson, as the server sends it in roads, summaries and plans. The fields below decide how it opens. Any
 * others are only read by its player.
 */
export interface NamedLesson {
  lesson_id?: Id;
  type?: LessonType;
  /** Suggested lessons have their type here instead of in `type`. */
  lesson_type?: LessonType;
  has_outline?: boolean;
  access_type?: AccessType;
}

const WAYS = { navigate, push, replace };

interface Opening {
  /**
   * With `replace`, a study lesson replaces the current screen. Talks with the tutor and guided practice
   * still open above the current screen, so that the learner finds it again when they go back.
   */
  how?: keyof typeof WAYS;
  /** Closes all screens except the tabs before a guided practice opens. Other lessons ignore this. */
  isPracticeAlone?: boolean;
  /** The plan that the learner returns to after the lesson. */
  plan?: OfPlan;
  /** The access types for which guests need an account. Default: `USER` and `PRO`. */
  guarded?: readonly AccessType[];
  /** The lesson's content, if it has been loaded already. */
  record?: ParamsOf<typeof SCREEN_NAME.STUDY_SCREEN>['dataSave'];
}

function openPracticeAlone(params: ParamsOf<typeof SCREEN_NAME.PRACTICE_STACK>) {
  if (!navigationRef.isReady()) return;
  navigationRef.reset({
    index: 1,
    routes: [{ name: STACK_NAME.BOTTOM_TAB }, { name: SCREEN_NAME.PRACTICE_STACK, params }],
  });
}

/**
 * Opens a lesson in the player for its type. If a guest needs an account for the lesson, invites them to
 * sign up and returns false.
 */
export function openLesson(lesson: NamedLesson, opening: Opening = {}) {
  const { lesson_id, type = lesson.lesson_type, has_outline } = lesson;
  const { how = 'navigate', plan, record } = opening;
  if (!mayLearn(lesson, opening.guarded)) return false;

  const open = WAYS[how];
  const openAbove = how === 'navigate' ? navigate : push;
  if (type === 'GPT_PRODUCE') {
    openAbove(SCREEN_NAME.SITUATION_OUTLINE_FROM_LEARNFEED, {
      ...(record ? { item: record, notNeedCallApi: true } : { item: lesson }),
      isFromLearnfeed: true,
      lessonId: lesson_id,
      ...plan,
    });
  } else if (type === 'DELIBERATE_PRACTICE') {
    if (opening.isPracticeAlone) openPracticeAlone({ data: lesson, ...plan });
    else openAbove(SCREEN_NAME.PRACTICE_STACK, { data: lesson, isFromLearnfeed: true, ...plan });
  } else if (has_outline) {
    open(SCREEN_NAME.OUTLINE_SCREEN, { lesson_id, ...plan });
  } else {
    const loaded = record && { dataSave: record };
    open(SCREEN_NAME.STUDY_SCREEN, { lesson_id, isFromLearnFeed: false, ...loaded, ...plan });
  }
  return true;
}
