import type { Learner } from '../../../core/learner';
import { pictureOf, type Asker } from '../../../core/media';
import { doneLessons, progressOf } from '../../../core/progress';
import { talkStages, topicsOf, type Lesson, type Topic } from '../../../course/topics';
import { hasOutline } from './coffee/lessons';

/** A review opens once all that comes before it in its topic is done. */
export function lessonsBefore(learner: Learner, topic: Topic, lesson: Lesson) {
  if (lesson.type !== 'PRACTICE') return [];
  const done = doneLessons(learner);
  return topic.lessons.slice(0, topic.lessons.indexOf(lesson)).filter(({ id }) => !done.has(id));
}

/**
 * The lesson that was begun, or else the next one after the lesson that was done last; what was left
 * out comes at the end. Guided practice and what is new lead nobody away from their topic: they can be
 * done at any time.
 */
export function nextLesson(learner: Learner, road = talkStages) {
  const done = doneLessons(learner);
  const { lessons, begun } = progressOf(learner);
  const all = topicsOf(road)
    .filter(({ status }) => status !== 'UPCOMING')
    .flatMap((topic) => topic.lessons.map((lesson) => ({ topic, lesson })));
  const placeOf = (id?: number) => all.findIndex(({ lesson }) => lesson.id === id);
  const leadsOn = (id: number) => {
    const found = all[placeOf(id)];
    return found && found.topic.status !== 'NEW' && found.lesson.type !== 'DELIBERATE_PRACTICE';
  };
  // One that is done again moves on only when it has ended.
  const begunPlace = begun && !done.has(begun) ? placeOf(begun) : -1;
  const place = begunPlace < 0 ? placeOf(lessons.findLast(leadsOn)) + 1 : begunPlace;
  return [...all.slice(place), ...all.slice(0, place)].find(
    ({ topic, lesson }) => !done.has(lesson.id) && !lessonsBefore(learner, topic, lesson).length,
  );
}

/** The level that the next lesson belongs to; at the end of the road, the last one. */
export function levelAhead(learner: Learner, road = talkStages) {
  const topic = nextLesson(learner, road)?.topic;
  return (road.find(({ topics }) => topic && topics.includes(topic)) ?? road.at(-1))?.level;
}

/** What every reply tells of a lesson that it leads to. */
export const lessonCard = (asker: Asker, lesson: Lesson) => ({
  lesson_id: lesson.id,
  type: lesson.type,
  access_type: lesson.access,
  has_outline: hasOutline(lesson),
  thumbnail: pictureOf(asker, `lesson-${lesson.picture}`),
  name_en: lesson.english,
  name_vi: lesson.vietnamese,
});
