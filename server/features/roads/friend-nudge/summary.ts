import type { NudgeSummary } from '../../../../src/features/league/league/records';
import type { Call } from '../../../core/call';
import { findLesson } from '../../../course/topics';
import { mean } from '../../../speech/score';
import { textKey } from '../../../speech/spelling';
import { ownOf } from '../../league/league/table';
import { lessonIdOf } from '../../study/study/course/lesson';
import { judgedTakes } from '../../talks/ai-tutor/summary';
import { percent } from '../../talks/free-talk/talk-results';
import { friendOf } from './nudge';

/** How the learner has pronounced the lesson's sentence and what they said in its talk, from 0 to 1. */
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

/** The friend speaks well, and each lesson a little differently. */
const friendScore = (lessonId: number) => 70 + (lessonId % 20);

/** Ends a lesson that the friend has suggested. */
export function nudgeSummary(call: Call): NudgeSummary {
  const lessonId = Number(call.query.lesson_id) || 0;
  const friend = friendOf(call);
  const own = ownOf(call);
  const score = percent(mean(scoresIn(call)));
  const isAhead = score >= friendScore(lessonId);
  return {
    title: isAhead ? 'Bạn đang dẫn trước rồi!' : `${friend.user_name} đang nhỉnh hơn một chút!`,
    description: findLesson(lessonId)?.lesson.english,
    note: `Nhắc ${friend.user_name} vào học cùng bạn nhé!`,
    user: { username: own.user_name, avatar: own.avatar, score },
    partner: {
      username: friend.user_name,
      avatar: friend.avatar,
      score: friendScore(lessonId),
    },
  };
}
