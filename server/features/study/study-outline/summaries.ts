import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { isLessonDone } from '../../../core/progress';
import { findLesson, situationOf, talkStages, topicsOf, type Topic } from '../../../course/topics';
import { openLesson } from '../study-lessons/access';
import { lessonCard, lessonsBefore, nextLesson } from '../study-lessons/next-lesson';
import { isLessonPartDone } from '../study-lessons/progress';
import { nextAsk } from './asks';

/** The list from this place on, and then what stands before it. */
const goingOnFrom = <Item>(list: Item[], place: number) => [
  ...list.slice(place),
  ...list.slice(0, place),
];

/** This topic until its situation is done, and then the next one that has that ahead. */
export function topicAhead(learner: Learner, own: Topic) {
  const topics = topicsOf(talkStages);
  const ahead = goingOnFrom(topics, topics.indexOf(own)).find(
    (topic) => topic.status !== 'UPCOMING' && !isLessonDone(learner, situationOf(topic).id),
  );
  return ahead ?? own;
}

/** How far the learner is from a topic's situation; the lessons count on from this place. */
export function wayThrough(call: Call, topic: Topic, lessonId?: number) {
  const { learner } = call;
  const situation = situationOf(topic);
  const lessons = topic.lessons.slice(0, topic.lessons.indexOf(situation));
  const place = lessons.findIndex(({ id }) => id === lessonId) + 1;
  const left = goingOnFrom(lessons, place).filter(({ id }) => !isLessonDone(learner, id));
  const next = left.find((lesson) => !lessonsBefore(learner, topic, lesson).length);
  return {
    username: learner.profile.username,
    done_lesson_number: lessons.length - left.length,
    total_lesson_number: lessons.length,
    situation_lesson: { ...lessonCard(call, situation), title: topic.name },
    suggest_lesson: next ? lessonCard(call, next) : null,
  };
}

export function lessonSummary(call: Call) {
  const { learner } = call;
  const { lesson_id, parts } = openLesson(call, call.query.lesson_id);
  const topic = findLesson(lesson_id)?.topic ?? (topicsOf(talkStages)[0] as Topic);
  return {
    ...wayThrough(call, topicAhead(learner, topic), lesson_id),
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
