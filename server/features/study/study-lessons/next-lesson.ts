import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { doneLessons, progressOf } from '../../../core/progress';
import { openTopicsOf, talkStages, type Lesson, type Topic } from '../../../course/topics';
import { hasOutline } from './coffee/lessons';

/**
 * The lessons that the learner still has to do before this one opens. Only a review waits for other lessons:
 * for all that come before it in its topic.
 */
export function lessonsBefore(learner: Learner, topic: Topic, lesson: Lesson) {
  if (lesson.type !== 'PRACTICE') return [];
  const done = doneLessons(learner);
  return topic.lessons.slice(0, topic.lessons.indexOf(lesson)).filter(({ id }) => !done.has(id));
}

/**
 * The lesson that the road suggests next: the one that the learner has begun, or otherwise the first undone
 * one after the lesson that they did last. Lessons that they have skipped are suggested after the end of the
 * road.
 *
 * Guided practice, lessons of new topics, and those for a mission or a plan don't count as the last lesson.
 * Learners can do them at any time, and then continue where they were.
 */
export function nextLesson(learner: Learner, road = talkStages) {
  const done = doneLessons(learner);
  const { lessons, onRoad = lessons, begun } = progressOf(learner);
  const all = openTopicsOf(road).flatMap((topic) =>
    topic.lessons.map((lesson) => ({ topic, lesson })),
  );
  const placeOf = (id?: number) => all.findIndex(({ lesson }) => lesson.id === id);
  const leadsOn = (id: number) => {
    const found = all[placeOf(id)];
    return found && found.topic.status !== 'NEW' && found.lesson.type !== 'DELIBERATE_PRACTICE';
  };
  // A lesson that the learner repeats doesn't count as begun. It only changes their place on the road once
  // it has ended.
  const begunPlace = begun && !done.has(begun) ? placeOf(begun) : -1;
  const place = begunPlace < 0 ? placeOf(onRoad.findLast(leadsOn)) + 1 : begunPlace;
  return [...all.slice(place), ...all.slice(0, place)].find(
    ({ topic, lesson }) => !done.has(lesson.id) && !lessonsBefore(learner, topic, lesson).length,
  );
}

/** The level of English of the next lesson, or the road's last level if no lesson is left. */
export function levelAhead(learner: Learner, road = talkStages) {
  const topic = nextLesson(learner, road)?.topic;
  return (road.find(({ topics }) => topic && topics.includes(topic)) ?? road.at(-1))?.level;
}

/** The fields that describe a lesson in replies from which the learner can open it. */
export const lessonCard = (asker: Asker, lesson: Lesson) => ({
  lesson_id: lesson.id,
  type: lesson.type,
  access_type: lesson.access,
  has_outline: hasOutline(lesson),
  thumbnail: pictureOf(asker, `lesson-${lesson.picture}`),
  name_en: lesson.english,
  name_vi: lesson.vietnamese,
});
