/*
 * Serves a stage's test through three routes, which fetch it, save one answer and give the result.
 * They all start in `stageTestOf`, which finds the test's mission, opens it and builds the
 * questions with media addresses for the current call. What the learner did is kept in attempts:
 * fetching opens or resumes one, saving needs the open one, and asking for the result of its turn
 * closes it and advances the mission.
 */
import type { TestQuestion } from '../../../../src/features/tests/stage-test/records';
import type {
  StageTest,
  StageTestResult,
} from '../../../../src/features/tests/stage-test/requests';
import type { Call } from '../../../core/call';
import { mediaAddress } from '../../../core/media';
import { advanceMission } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { lessonMedia } from '../../../course/lesson-media';
import { stages } from '../../../course/levels';
import { openMission } from '../../course/missions/open-mission';
import { attemptsAt, finishedAttempt, openAttempt, resultOf, saveAnswer } from './attempts';
import { testOf } from './tests';

/**
 * The id comes from a query or a body, so "1" and 1 must both work. A missing id becomes NaN,
 * which equals no stage's id and ends in the refusal.
 */
function stageTestOf(call: Call, stageId: unknown) {
  const stage = stages.find(({ id }) => id === Number(stageId));
  const mission = stage?.levels
    .flatMap(({ missions }) => missions)
    .find(({ type }) => type === 'test_cuoi_chang');
  if (!stage || !mission) throw new Refusal(100, 'Không tìm thấy bài kiểm tra này.');
  openMission(call, mission.id);
  const sections = testOf(
    stage.id,
    lessonMedia((path) => mediaAddress(call, path)),
  );
  return { stageId: stage.id, mission, sections };
}

function test(call: Call): StageTest {
  const { stageId, sections } = stageTestOf(call, call.query.stage_id);
  const { turn, answers } = openAttempt(call.learner, stageId);
  // `is_pass` only says that an answer is saved, be it right or wrong, so that a resumed test can
  // skip the question.
  const withPass = (question: TestQuestion) => ({
    ...question,
    is_pass: question.question_id in answers,
  });
  return {
    ...Object.fromEntries(
      Object.entries(sections).map(([name, questions]) => [name, questions?.map(withPass)]),
    ),
    turn_play: turn,
  };
}

function save(call: Call) {
  const { stage_id, turn_play, question_id, data, score } = call.body;
  const { stageId, sections } = stageTestOf(call, stage_id);
  const { open } = attemptsAt(call.learner, stageId);
  const question = Object.values(sections)
    .flatMap((questions) => questions ?? [])
    .find((each) => each.question_id === Number(question_id));
  // The turn is compared too, so a late answer to an earlier attempt can't end up in the one that
  // is open now.
  if (!open || open.turn !== Number(turn_play) || !question || !data)
    throw new Refusal(100, 'Câu trả lời này không thuộc bài kiểm tra bạn đang làm.');
  saveAnswer(open, question, data, Number(score));
  return {};
}

function result(call: Call): StageTestResult {
  const { stage_id, turn_play } = call.query;
  const { stageId, mission, sections } = stageTestOf(call, stage_id);
  const turn = turn_play ? Number(turn_play) : undefined;
  const attempt = finishedAttempt(call.learner, stageId, turn);
  if (attempt) {
    advanceMission(call.learner, mission.id);
    return resultOf(sections, attempt);
  }
  if (turn !== undefined) throw new Refusal(100, 'Không tìm thấy lượt kiểm tra này.');
  return { module: {}, total_score: 0 };
}

export const stageTest: Routes = {
  'GET /kivo/api/v1/stage_test': test,
  'POST /kivo/api/v1/stage_test/save_result/': save,
  'GET /kivo/api/v1/stage_test/final_result': result,
};
