import { lastEnding, type CourseLesson } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import { doneLessons } from '../../../core/progress';
import { openTopicsOf, talkStages, type Lesson, type LessonType } from '../../../course/topics';
import { nextLesson as nextHearing } from '../../listening/listening-lessons/progress';
import { currentSoundLesson } from '../../sounds/sound-lessons/list';
import { hasOutline } from '../../study/study-lessons/coffee/lessons';
import { textOf, type Ingredients } from './steps';

const openTopics = openTopicsOf(talkStages);

/** Picks a lesson that is new to the learner, or else the one that they did longest ago. */
function freshest(learner: Learner, lessons: Lesson[]): CourseLesson {
  const done = [...doneLessons(learner)];
  const ended = ({ id }: Lesson) => lastEnding(learner, { course: 'road', id });
  const [first] = lessons.toSorted(
    (a, b) => ended(a) - ended(b) || done.indexOf(a.id) - done.indexOf(b.id),
  );
  return { course: 'road', id: first!.id };
}

const ofType = (type: LessonType, topics = openTopics) =>
  topics.flatMap(({ lessons }) => lessons).filter((lesson) => lesson.type === type);

/** The next lesson of this type on the road, for this learner. */
export const nextOfType = (learner: Learner, type: LessonType) => freshest(learner, ofType(type));

/** Picks a lesson for each skill that the learner can choose to improve. */
const SKILL_LESSONS: Record<string, (learner: Learner) => CourseLesson> = {
  LISTENING: (learner) => ({ course: 'listening', id: nextHearing(learner).id }),
  SOUNDS: (learner) => ({ course: 'sounds', id: currentSoundLesson(learner).id }),
  REFLEXES: (learner) => nextOfType(learner, 'DELIBERATE_PRACTICE'),
  // Picks the only lesson with a partner on film.
  TALKING: (learner) =>
    freshest(
      learner,
      ofType('PRODUCE').filter(({ english }) => english === 'My family photo'),
    ),
};

/**
 * Picks the lessons of a plan. For a slow pace, the first one is a lesson with an outline, which the learner
 * can look over before it begins.
 */
export function cook(learner: Learner, ingredients: Ingredients): CourseLesson[] {
  const isSlow = ingredients.LEARNING_PACE === 'SLOW';
  const topic = textOf('INTERESTED_TOPIC', ingredients);
  const topics = openTopics.filter(({ category }) => category === topic);
  return [
    freshest(
      learner,
      ofType('LEARN').filter((lesson) => hasOutline(lesson) === isSlow),
    ),
    SKILL_LESSONS[ingredients.SKILL_TO_IMPROVE]!(learner),
    freshest(learner, ofType('GPT_PRODUCE', topics)),
  ];
}
