import type {
  LearningEnergyPlanList,
  LearningEnergySummary,
  LearningMode,
} from '../../../../src/features/roads/learning-energy/records';
import { lessonsLeft, planLesson, type PlannedLesson } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { sum } from '../../../core/sum';
import type { LessonType } from '../../../course/topics';
import { aboutLesson } from '../learning-choice/about-lesson';
import { nextOfType } from '../learning-choice/lessons';

interface Mode {
  name: string;
  lessons: LessonType[];
  /** The heading when the plan is done. */
  praise: string;
  /** Set if no other plan is offered afterwards, because the learner has done a lot. */
  isEnough?: true;
}

/** Sorted from the least energy to the most. */
const MODES: Record<LearningMode, Mode> = {
  LOW_ENERGY: {
    name: 'Nhẹ nhàng',
    lessons: ['PRODUCE'],
    praise: 'Mệt mà vẫn học, bạn giỏi quá!',
  },
  MEDIUM_ENERGY: {
    name: 'Vừa sức',
    lessons: ['LEARN', 'GPT_PRODUCE'],
    praise: 'Xong hết rồi, vừa đẹp một ngày!',
  },
  HIGH_ENERGY: {
    name: 'Hết mình',
    lessons: ['LEARN', 'DELIBERATE_PRACTICE', 'GPT_PRODUCE'],
    praise: 'Quá đỉnh! Giờ thì nghỉ ngơi thôi!',
    isEnough: true,
  },
};

const modes = Object.keys(MODES) as LearningMode[];

export const findMode = (name: unknown) => modes.find((mode) => mode === name);

interface EnergyPlan {
  mode: LearningMode;
  lessons: PlannedLesson[];
}

declare module '../../../core/learner' {
  interface Learner {
    energyPlan?: EnergyPlan;
  }
}

const planFor = (learner: Learner, mode: LearningMode): EnergyPlan => ({
  mode,
  lessons: MODES[mode].lessons.map((type) => planLesson(learner, nextOfType(learner, type))),
});

/** The learner's current plan. Until they choose one, it is a plan for medium energy. */
export const currentPlan = (learner: Learner) =>
  (learner.energyPlan ??= planFor(learner, 'MEDIUM_ENERGY'));

/** Switches to a plan of this mode. The current plan continues if it has the same mode and isn't done. */
export function follow(learner: Learner, mode: LearningMode) {
  const plan = currentPlan(learner);
  if (plan.mode !== mode || !lessonsLeft(learner, plan).length) {
    learner.energyPlan = planFor(learner, mode);
  }
}

/** What both the choice of plans and the summary show about a plan, and its next lesson. */
function aboutPlan(asker: Asker, plan: EnergyPlan) {
  const left = lessonsLeft(asker.learner, plan);
  const [next] = left;
  const minutes = sum(left.map((lesson) => aboutLesson(asker, lesson).duration));
  const texts = {
    learning_mode: plan.mode,
    mode_description: MODES[plan.mode].name,
    quantity_title: `${left.length} bài học`,
    time_description: `${minutes} phút`,
    tasks: plan.lessons.map((lesson) => {
      const { title, sentence_vi } = aboutLesson(asker, lesson);
      const completed_quantity = left.includes(lesson) ? 0 : 1;
      return { title, description: sentence_vi, completed_quantity, total_quantity: 1 };
    }),
  };
  return { texts, next: next && aboutLesson(asker, next).lesson_data };
}

export function planChoice(asker: Asker): LearningEnergyPlanList {
  const { learner } = asker;
  const current = currentPlan(learner);
  return {
    greeting: `${learner.profile.username} ơi, hôm nay bạn còn bao nhiêu năng lượng?`,
    plans: modes.map((mode) => {
      const is_current = mode === current.mode;
      const { texts, next } = aboutPlan(asker, is_current ? current : planFor(learner, mode));
      // The choice of plans lists what the learner is going to do, so finished lessons are left out.
      const tasks = texts.tasks.filter(({ completed_quantity }) => !completed_quantity);
      return { ...texts, tasks, is_current, lesson_data: next };
    }),
  };
}

export function planSummary(asker: Asker): LearningEnergySummary {
  const plan = currentPlan(asker.learner);
  const { praise, isEnough } = MODES[plan.mode];
  const { texts, next } = aboutPlan(asker, plan);
  const end = { is_completed: true, completion_title: praise, is_enable_new_plan: !isEnough };
  return { ...texts, ...(next ? { is_completed: false, next_lesson: next } : end) };
}
