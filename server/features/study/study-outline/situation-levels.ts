import type { Call } from '../../../core/call';
import { findLesson, talkStages, topicsOf, type Topic } from '../../../course/topics';
import { missionLessonIds } from '../study-lessons/course/lesson';
import { isLessonPartDone } from '../study-lessons/progress';
import { wayThrough } from './summaries';

/**
 * The screen after a lesson of the learner's first situation expects each lesson to be a level with one
 * mission. The ids of these levels and missions begin here, beyond all real ones.
 */
const FIRST_ID = 1_000_000;

export const lessonOfLevel = (id: number) => findLesson(id - FIRST_ID)?.lesson;

/**
 * The topic of the learner's first situation: the family. The lesson of the first "giao_tiep" mission is
 * about the family too, so it counts as one more lesson of this topic.
 */
const FIRST_SITUATION = 5;
const [FIRST_MISSION_LESSON = 0] = missionLessonIds;

const asLevel = <Item extends { lesson_id: number }>(item: Item) => ({
  ...item,
  lesson_id: item.lesson_id + FIRST_ID,
  stage_id: 1,
});

/** The learner's progress towards the requested situation, or towards their first one by default. */
export function situationSummary(call: Call) {
  const { learner, query } = call;
  const findTopic = (id: number) => topicsOf(talkStages).find((each) => each.id === id);
  const topic = findTopic(Number(query.situation_id)) ?? (findTopic(FIRST_SITUATION) as Topic);
  const { situation_lesson, suggest_lesson, ...way } = wayThrough(call, topic);
  const isOneMore =
    findLesson(situation_lesson.lesson_id)?.topic.id === FIRST_SITUATION &&
    isLessonPartDone(learner, FIRST_MISSION_LESSON, 'BASIC');
  return {
    ...way,
    done_lesson_number: way.done_lesson_number + Number(isOneMore),
    total_lesson_number: way.total_lesson_number + Number(isOneMore),
    situation_lesson: asLevel(situation_lesson),
    suggest_lesson: suggest_lesson && asLevel(suggest_lesson),
  };
}
