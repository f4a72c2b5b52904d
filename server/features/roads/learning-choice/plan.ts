import type { LearningChoicePlan } from '../../../../src/features/course/learning-plans/records';
import { lessonsLeft, planLesson, type PlannedLesson } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import type { Asker } from '../../../core/media';
import { aboutLesson } from './about-lesson';
import { cook } from './lessons';
import { exitQuestion, progressQuestion } from './questions';
import { textOf, type Ingredients } from './steps';

interface ChoicePlan {
  id: number;
  ingredients: Ingredients;
  lessons: PlannedLesson[];
}

declare module '../../../core/learner' {
  interface Learner {
    /** The latest plan that the learner has put together. */
    choicePlan?: ChoicePlan;
  }
}

export function makePlan(learner: Learner, ingredients: Ingredients): ChoicePlan {
  const lessons = cook(learner, ingredients).map((lesson) => planLesson(learner, lesson));
  return (learner.choicePlan = { id: (learner.choicePlan?.id ?? 0) + 1, ingredients, lessons });
}

function headingOf(left: number, all: number) {
  if (left === all) return 'Thực đơn của bạn đây!';
  return left ? `Còn ${left} món nữa thôi!` : 'Bạn đã học hết thực đơn rồi!';
}

export function planReply(asker: Asker, plan: ChoicePlan): LearningChoicePlan {
  const { id, ingredients, lessons } = plan;
  const left = lessonsLeft(asker.learner, plan);
  const pace = textOf('LEARNING_PACE', ingredients);
  const intensity = textOf('SPEAKING_INTENSITY', ingredients);
  return {
    learning_by_choice_id: id,
    status: left.length ? 'LEARNING' : 'COMPLETED',
    title: `${pace}, ${intensity.toLowerCase()}`,
    description: headingOf(left.length, lessons.length),
    plan_details: lessons.map((lesson) => ({
      ...aboutLesson(asker, lesson),
      is_completed: !left.includes(lesson),
      is_current: lesson === left[0],
      exit_feedback: exitQuestion,
    })),
    // This question is asked only after the plan's first lesson.
    ...(left.length === lessons.length - 1 && { progress_feedback: progressQuestion }),
  };
}
