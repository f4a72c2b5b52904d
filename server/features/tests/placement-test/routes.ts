/*
 * Answers the app's three requests for the placement test: begin an attempt, save the score of one
 * answer, and sum up the result. The learner keeps only the turn and the scores. The questions are
 * built again for the result and matched by id, so saving and summing up work only after `begin`
 * and with its turn.
 */
import type { LevelTest } from '../../../../src/features/tests/placement-test/records';
import type { LevelTestSummary } from '../../../../src/features/tests/placement-test/requests';
import type { Call } from '../../../core/call';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { nextTurn } from '../../../core/turns';
import { mediaFor } from '../../../course/media-for';
import { placementQuestions } from './questions';
import { summaryOf, type Scores } from './result';

declare module '../../../core/learner' {
  interface Learner {
    /** The latest attempt. A new attempt replaces it, because the app never continues an old one. */
    placementTest?: { turn: number; answers: Scores };
  }
}

/** Identifies the set of questions. There is only one. */
const QUESTIONS = 'A1-B1';

function begin(call: Call): LevelTest {
  const turn = nextTurn(call.learner);
  call.learner.placementTest = { turn, answers: {} };
  return { ...placementQuestions(mediaFor(call)), turn_play: turn, question_code: QUESTIONS };
}

/**
 * Numbers in a query arrive as text, hence `Number`: "5" matches turn 5, and a missing turn
 * becomes NaN, which equals nothing. The returned object is the stored one, so `save` changes the
 * attempt by writing to it.
 */
function answersOf({ learner: { placementTest } }: Call, turn: unknown) {
  if (!placementTest || placementTest.turn !== Number(turn)) {
    throw new Refusal(100, 'Không tìm thấy lượt kiểm tra này.');
  }
  return placementTest.answers;
}

function save(call: Call) {
  const { turn_play, question_id, scored } = call.body;
  const answers = answersOf(call, turn_play);
  // Keeps the score from 0 to 1: 1.7 becomes 1 and -3 becomes 0. Text that isn't a number gives
  // NaN, which passes through both limits, so `|| 0` turns it into 0. Saving a question again
  // replaces its score.
  answers[String(question_id)] = Math.min(1, Math.max(0, Number(scored))) || 0;
  return {};
}

const result = (call: Call): LevelTestSummary =>
  summaryOf(placementQuestions(mediaFor(call)), answersOf(call, call.query.turn_play));

export const placementTest: Routes = {
  'GET /kivo/api/v1/aptitude-test': begin,
  'POST /kivo/api/v1/aptitude-test/save-result': save,
  'GET /kivo/api/v1/aptitude-test/final-result': result,
};
