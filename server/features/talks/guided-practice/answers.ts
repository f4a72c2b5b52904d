import type { Call } from '../../../core/call';
import type { Learner } from '../../../core/learner';
import { Refusal } from '../../../core/refusal';
import { expectToHear } from '../../../speech/expected';
import { noSuchLesson, openLesson } from '../../study/study-lessons/access';
import { lessonIdOf } from '../../study/study-lessons/course/lesson';
import { reachStep } from '../../study/study-lessons/run';
import { guidedLessons } from './content/lessons';
import { findSpoken, isRight } from './listening';
import { expectedAfter, longText } from './story';

interface ToldStory {
  turn: number;
  /** The answers, by the texts of their questions. */
  answers: Record<string, string>;
}

declare module '../../../core/learner' {
  interface Learner {
    /** The learner's latest answers in each story, by the id of the story's step. */
    toldStories?: Record<number, ToldStory>;
  }
}

function findEntry(call: Call, stepId: unknown) {
  const lesson = openLesson(call, lessonIdOf(Number(stepId)));
  const entry = guidedLessons[lesson.lesson_name_en];
  if (!entry) throw noSuchLesson();
  return entry;
}

export function checkAnswer(call: Call) {
  const { lesson_detail_id, question, answer } = call.body;
  const entry = findSpoken(findEntry(call, lesson_detail_id).listening, question);
  if (!entry) throw new Refusal(100, 'Không tìm thấy câu hỏi này.');
  return { is_correct_answer: isRight(entry, String(answer ?? '')) };
}

/** Keeps an answer for the story. An answer from an earlier run can arrive late, and is ignored. */
function keepInStory(learner: Learner, stepId: number, turn: number, said: Record<string, string>) {
  const stories = (learner.toldStories ??= {});
  const told = stories[stepId];
  if (told && told.turn > turn) return;
  stories[stepId] = { turn, answers: { ...(told?.turn === turn && told.answers), ...said } };
}

/**
 * Saves an answer. Only answers in a story come with the text of their question. Those in the listening
 * exercise just show which step the learner has reached.
 */
export function saveAnswer(call: Call) {
  const { learner, body } = call;
  const { story } = findEntry(call, body.lesson_detail_id);
  const saved = { id: Number(body.lesson_detail_id), turn: Number(body.turn_play) };
  reachStep(learner, saved);
  const { question, text = '' } = (body.data ?? {}) as { question?: string; text?: string };
  if (!question) return {};
  keepInStory(learner, saved.id, saved.turn, { [question]: text });
  const next = expectedAfter(story, question);
  if (next) expectToHear(learner, next, 'askAgain');
  return {};
}

export function longSentence(call: Call) {
  const stepId = Number(call.query.lesson_detail_id);
  const { story } = findEntry(call, stepId);
  const text = longText(story, call.learner.toldStories?.[stepId]?.answers ?? {});
  if (!text) throw new Refusal(201, 'Mình chưa nhận được câu trả lời nào của bạn.');
  return text;
}
