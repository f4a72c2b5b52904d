import type { Call } from '../call';
import { countScore } from '../speech/pronunciation';
import { openLesson } from './access';
import { finishLessonPart, isLessonPartDone } from './progress';
import { longestRow, passStep, reachStep, type StepInRun } from './run';

const savedStep = ({ body }: Call): StepInRun => ({
  id: Number(body.lesson_detail_id),
  turn: Number(body.lesson_turn_play),
});

/** A part's last step ends it, whatever became of the saves before. */
export function saveStep(call: Call) {
  const { learner, body } = call;
  const { lesson_id, parts } = openLesson(call, body.lesson_id);
  const saved = savedStep(call);
  const { is_correct_at_first_try: isRight } = body;
  passStep(learner, saved, typeof isRight === 'boolean' ? isRight : undefined);

  const ended = parts.find(({ steps }) => steps.at(-1)?.lesson_detail_id === saved.id);
  if (!ended) return {};
  const { turn } = saved;
  // A talk is saved twice, and the second time finds the lesson done.
  const isRelearn =
    learner.lastRun?.turn === turn
      ? learner.lastRun.isRelearn
      : isLessonPartDone(learner, lesson_id, ended.learn_type);
  learner.lastRun = { turn, longestRun: longestRow(learner, turn), isRelearn };
  finishLessonPart(learner, lesson_id, ended.learn_type);
  return {};
}

/** What an upload was answered with, or the live scoring's last message. */
interface ScoredTake {
  total_score?: unknown;
  result?: { total_score?: unknown };
}

export function saveCard(call: Call) {
  const take = call.body.result as ScoredTake | null | undefined;
  countScore(call.learner, take?.total_score ?? take?.result?.total_score);
  reachStep(call.learner, savedStep(call));
  return {};
}

export function saveAnswer(call: Call) {
  reachStep(call.learner, savedStep(call));
  return {};
}
