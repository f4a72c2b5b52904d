import type { CourseLesson } from '../../../core/endings';
import type { Learner } from '../../../core/learner';
import { doneLessons } from '../../../core/progress';
import { talkStages, topicsOf, type Lesson, type LessonType } from '../../../course/topics';
import { nextLesson as nextHearing } from '../../listening/listening-lessons/progress';
import { currentSoundLesson } from '../../sounds/sound-lessons/list';
import { hasOutline } from '../../study/study-lessons/coffee/lessons';
import { textOf, type Ingredients } from './steps';

const openTopics = topicsOf(talkStages).filter(({ status }) => status !== 'UPCOMING');

/** What is new to the learner comes first, and then what they have done longest ago. */
function freshest(learner: Learner, lessons: Lesson[]): CourseLesson {
  const done = [...doneLessons(learner)];
  const [first] = lessons.toSorted((a, b) => done.indexOf(a.id) - done.indexOf(b.id));
  return { course: 'road', id: first!.id };
}

const ofType = (type: LessonType, topics = openTopics) =>
  topics.flatMap(({ lessons }) => lessons).filter((lesson) => lesson.type === type);

/** The next lesson of this type on the road. */
export const nextOfType = (learner: Learner, type: LessonType) => freshest(learner, ofType(type));

/** By the skill that they train. */
const SKILL_LESSONS: Record<string, (learner: Learner) => CourseLesson> = {
  LISTENING: (learner) => ({ course: 'listening', id: nextHearing(learner).id }),
  SOUNDS: (learner) => ({ course: 'sounds', id: currentSoundLesson(learner).id }),
  REFLEXES: (learner) => nextOfType(learner, 'DELIBERATE_PRACTICE'),
  // The only one with a filmed partner.
  TALKING: (learner) =>
    freshest(
      learner,
      ofType('PRODUCE').filter(({ english }) => english === 'My family photo'),
    ),
};

/** Whoever takes their time looks over the first lesson before it begins. */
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
