import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import { findLesson, talkStages, topicsOf } from '../../../course/topics';
import { nextLesson } from '../study/next-lesson';
import { wayThrough } from './summaries';

/**
 * To the screen that follows a situation's lesson, each lesson is a level of the learn feed with one
 * mission. These ids lie beyond those of all levels and missions.
 */
const FIRST_ID = 1_000_000;

export const lessonOfLevel = (id: number) => findLesson(id - FIRST_ID)?.lesson;

const asLevel = <Item extends { lesson_id: number }>(item: Item) => ({
  ...item,
  lesson_id: item.lesson_id + FIRST_ID,
  stage_id: 1,
});

/** How far the learner is with a situation, or with their own. */
export function situationSummary(call: Call) {
  const id = Number(call.query.situation_id);
  const topic =
    topicsOf(talkStages).find((each) => each.id === id) ?? nextLesson(call.learner)?.topic;
  if (!topic) throw new Refusal(100, 'Không tìm thấy tình huống này.');
  const { situation_lesson, suggest_lesson, ...way } = wayThrough(call, topic);
  return {
    ...way,
    situation_lesson: asLevel(situation_lesson),
    suggest_lesson: suggest_lesson && asLevel(suggest_lesson),
  };
}
