/*
 * Pins down the decisions made after a lesson's result: where the learner goes, whether a stage
 * change is announced, and which titles the two buttons carry. Each table lists inputs with the
 * expected outcome.
 */
import { getTitleButtonNext } from './news-texts';
import { isStageNews, wayFromResult } from './ways-on';

// The rows follow the order of precedence: an own plan beats the return flow, and being signed in
// only matters when neither applies.
it.each([
  // Own plan, return flow, signed in.
  [true, true, true, 'back'],
  [true, false, false, 'back'],
  [false, true, true, 'return flow'],
  [false, true, false, 'return flow'],
  [false, false, false, 'next'],
  [false, false, true, 'points'],
])('plan %s, return flow %s, signed in %s: %s', (hasOwnPlan, isRetentionFlow, isSignedIn, way) =>
  expect(wayFromResult({ hasOwnPlan, isRetentionFlow, isSignedIn })).toBe(way),
);

it.each([
  [{ is_show_popup: true, is_stage_up: true }, true],
  [{ is_show_popup: true, is_stage_down: true }, true],
  [{ is_show_popup: true }, false],
  [{ is_stage_up: true }, false],
])('%j is news: %s', (result, isNews) => expect(isStageNews(result)).toBe(isNews));

const down = { is_stage_down: true, focus_stage_id: 2 };

// A rise wins when both flags are set. On a drop, stage 3 offers the way back to stage 2, but
// stage 1 offers vocabulary instead.
it.each([
  [{ ...down, is_stage_up: true }, 3, 'Lên cấp thôi!', 'Để sau'],
  [down, 3, 'Về cấp độ 2', 'Tiếp tục cấp độ 3'],
  [down, 1, 'Nạp từ vựng', 'Tiếp tục cấp độ 1'],
])('%j from stage %s', (result, stageId, primary, secondary) =>
  expect(getTitleButtonNext(result, stageId)).toEqual({ primary, secondary }),
);
