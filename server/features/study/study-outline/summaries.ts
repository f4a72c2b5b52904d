import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { isLessonDone, progressOf } from '../../../core/progress';
import {
  findLesson,
  openTopicsOf,
  situationOf,
  talkStages,
  topicsOf,
  type Lesson,
  type Topic,
} from '../../../course/topics';
import { openLesson } from '../study-lessons/access';
import { lessonCard, lessonsBefore, nextLesson } from '../study-lessons/next-lesson';
import { isLessonPartDone } from '../study-lessons/progress';
import { nextAsk } from './asks';

/** Rotates a list, so that it begins at this index. */
const goingOnFrom = <Item>(list: Item[], place: number) => [
  ...list.slice(place),
  ...list.slice(0, place),
];

const openTopics = openTopicsOf(talkStages);

/**
 * The given topic, followed by all others in the order in which the road continues. Topics without undone
 * lessons are left out.
 */
function topicsAhead(learner: Learner, own: Topic) {
  const place = openTopics.indexOf(nextLesson(learner)?.topic ?? own);
  return [...new Set([own, ...goingOnFrom(openTopics, place)])].filter(({ lessons }) =>
    lessons.some(({ id }) => !isLessonDone(learner, id)),
  );
}

/**
 * Finds the learner's next situation, which is the last role play of a topic, and the lessons that lead up
 * to it. If a topic has no situation, its lessons lead up to the situation of a later topic. In the topic of
 * `lessonId`, the lessons after `lessonId` come first.
 */
function nextSituation(learner: Learner, own: Topic, lessonId?: number) {
  const isLeft = ({ id }: Lesson) => !isLessonDone(learner, id);
  const before: Lesson[] = [];
  const pass = (lessons: Lesson[]) =>
    before.push(...goingOnFrom(lessons, lessons.findIndex(({ id }) => id === lessonId) + 1));

  for (const topic of topicsAhead(learner, own)) {
    const { lessons } = topic;
    const situation = situationOf(topic);
    if (situation && isLeft(situation)) {
      pass(lessons.slice(0, lessons.indexOf(situation)));
      return { topic, situation, before };
    }
    // If the topic's situation is done, the done lessons that led up to it no longer count.
    pass(situation ? lessons.filter(isLeft) : lessons);
  }
  // A learner who has done all situations is offered the first one again.
  const topic = openTopics.find(situationOf)!;
  return { topic, situation: situationOf(topic)!, before };
}

/** The learner's progress towards their next situation, and the lesson to do next. */
export function wayThrough(call: Call, own: Topic, lessonId?: number) {
  const { learner } = call;
  const { topic, situation, before } = nextSituation(learner, own, lessonId);
  const left = before.filter(({ id }) => !isLessonDone(learner, id));
  const next = left.find(
    (lesson) => !lessonsBefore(learner, findLesson(lesson.id)!.topic, lesson).length,
  );
  return {
    username: learner.profile.username,
    done_lesson_number: before.length - left.length,
    total_lesson_number: before.length,
    situation_lesson: { ...lessonCard(call, situation), title: topic.name },
    suggest_lesson: next ? lessonCard(call, next) : null,
  };
}

export function lessonSummary(call: Call) {
  const { learner } = call;
  const { lesson_id, parts } = openLesson(call, call.query.lesson_id);
  const { lessons, onRoad = lessons } = progressOf(learner);
  // After a lesson for a mission or a plan, the learner continues where they were on the road.
  const wasAside = lessons.includes(lesson_id) && !onRoad.includes(lesson_id);
  const topic = (wasAside ? nextLesson(learner) : findLesson(lesson_id))?.topic;
  return {
    ...wayThrough(
      call,
      topic ?? (topicsOf(talkStages)[0] as Topic),
      wasAside ? onRoad.at(-1) : lesson_id,
    ),
    has_learn_extend: parts.length > 1 && !isLessonPartDone(learner, lesson_id, 'EXTEND'),
    ...nextAsk(call),
  };
}

export function extendSummary(call: Call) {
  const [, extended] = openLesson(call, call.query.lesson_id).parts;
  const sentences = extended?.tasks.flatMap(({ task_details }) => task_details) ?? [];
  const next = nextLesson(call.learner);
  return {
    phrases: sentences
      .filter(({ is_mini_produce }) => !is_mini_produce)
      .map(({ sentence_en, sentence_vi, audio }) => ({
        word_data: { word: sentence_en, word_vi: sentence_vi, audio },
      })),
    next_lesson: next && lessonCard(call, next.lesson),
  };
}
