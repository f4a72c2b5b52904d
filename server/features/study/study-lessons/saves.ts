import type { SpeakingScoreMessage } from '../../../../src/media/speech/types';
import type { Call } from '../../../core/call';
import { countTake } from '../../../speech/spoken';
import { openLesson } from './access';
import { finishLessonPart, isLessonPartDone } from './progress';
import { forgetLeftRun, longestRow, passStep, reachStep, type StepInRun } from './run';

const savedStep = ({ body }: Call): StepInRun => ({
  id: Number(body.lesson_detail_id),
  turn: Number(body.lesson_turn_play),
});

/**
 * Saves a finished step. If it is the last one of a part, the part is done, even if earlier saves are
 * missing.
 */
export function saveStep(call: Call) {
  const { learner, body } = call;
  const { lesson_id, parts } = openLesson(call, body.lesson_id);
  const saved = savedStep(call);
  const { is_correct_at_first_try: isRight } = body;
  passStep(learner, saved, typeof isRight === 'boolean' ? isRight : undefined);

  const ended = parts.find(({ steps }) => steps.at(-1)?.lesson_detail_id === saved.id);
  if (!ended) return {};
  const { turn } = saved;
  // A talk is saved twice. By the second time its lesson already counts as done, so `isRelearn` keeps its
  // first value.
  const isRelearn =
    learner.lastRun?.turn === turn
      ? learner.lastRun.isRelearn
      : isLessonPartDone(learner, lesson_id, ended.learn_type);
  learner.lastRun = { turn, longestRun: longestRow(learner, turn), isRelearn };
  finishLessonPart(learner, lesson_id, ended.learn_type);
  forgetLeftRun(learner, ended.steps);
  return {};
}

/** The last message of the live scoring, as the app passes it on. */
type LiveTake = Pick<SpeakingScoreMessage, 'result' | 'audio_url'>;

/**
 * Called when the learner has recorded a sentence in a step. Counts the take for their statistics if it was
 * scored live. The app reports uploaded takes in a request of their own.
 */
export function saveCard(call: Call) {
  const { result, audio_url } = (call.body.result ?? {}) as LiveTake;
  if (result && 'words' in result) {
    const { text: text_refs, total_score, words } = result;
    countTake(call.learner, { text_refs, audio_url, total_score, result: words });
  }
  reachStep(call.learner, savedStep(call));
  return {};
}

export function saveAnswer(call: Call) {
  reachStep(call.learner, savedStep(call));
  return {};
}
