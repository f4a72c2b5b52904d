import type { NudgeSummary } from '../../../../src/features/league/weekly-league/records';
import type { Call } from '../../../core/call';
import { findLesson } from '../../../course/topics';
import { mean } from '../../../speech/score';
import { textKey } from '../../../speech/spelling';
import { lessonIdOf } from '../../study/study-lessons/course/lesson';
import { judgedTakes } from '../../talks/ai-tutor/summary';
import { percent } from '../../talks/free-talk/talk-results';
import { duel } from './nudge';

/**
 * The learner's scores in a lesson, from 0 to 1: for its sentence, and for what they have said in its talk.
 */
function scoresIn({ learner, query }: Call) {
  const talk = learner.tutorTalks?.find(({ id }) => id === Number(query.conversation_id));
  if (talk) return judgedTakes(talk).map(({ score }) => score);

  const id = Number(query.lesson_id);
  const scores: number[] = [];
  const sentence = learner.sentenceScores?.[textKey(findLesson(id)?.lesson.english ?? '')];
  if (sentence !== undefined) scores.push(sentence);
  const { conversation } = learner;
  if (conversation && lessonIdOf(conversation.stepId) === id) {
    scores.push(...Object.values(conversation.takes).map(({ score }) => score));
  }
  return scores;
}

/** Compares the learner's result in a lesson with that of the friend who has suggested it. */
export function nudgeSummary(call: Call): NudgeSummary {
  const lessonId = Number(call.query.lesson_id) || 0;
  const score = percent(mean(scoresIn(call)));
  // The friend always speaks well, with a slightly different score for each lesson.
  const friendScore = 70 + (lessonId % 20);
  const both = duel(call, score, friendScore);
  const friend = both.partner.username;
  return {
    title: score >= friendScore ? 'Bạn đang dẫn trước rồi!' : `${friend} đang nhỉnh hơn một chút!`,
    description: findLesson(lessonId)?.lesson.english,
    note: `Nhắc ${friend} vào học cùng bạn nhé!`,
    ...both,
  };
}
