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
  forgetLeftRun(learner, ended.steps);
  return {};
}

/** The live scoring's last message. */
type LiveTake = Pick<SpeakingScoreMessage, 'result' | 'audio_url'>;

/** An upload is counted when the app reports it. Nobody else tells of a take that was scored live. */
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
