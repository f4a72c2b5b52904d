/*
 * Checks the decisions after a listening result as plain functions: where the learner goes,
 * whether another stage is suggested, and what the two buttons of that suggestion say.
 */
import { getTitleButtonNext } from './news-texts';
import { isStageNews, wayFromResult } from './ways-on';

/**
 * Each row below names only the flags that differ from this.
 */
const none = {
  isLearningEnergy: false,
  isLearningChoiceFlow: false,
  isRetentionFlow: false,
  isSignedIn: false,
};

// Rows with several flags pin down the order: plans win over the return flow, which wins over the
// points.
it.each([
  [{ isLearningEnergy: true, isRetentionFlow: true, isSignedIn: true }, 'back'],
  [{ isLearningChoiceFlow: true, isRetentionFlow: true, isSignedIn: true }, 'back'],
  [{ isLearningEnergy: true }, 'back'],
  [{ isRetentionFlow: true, isSignedIn: true }, 'return flow'],
  [{ isRetentionFlow: true }, 'return flow'],
  [{}, 'next'],
  [{ isSignedIn: true }, 'points'],
])('decides what follows the result for a learner with %j: %s', (finisher, way) =>
  expect(wayFromResult({ ...none, ...finisher })).toBe(way),
);

// The popup flag and a direction are both needed.
it.each([
  [{ is_show_popup: true, is_stage_up: true }, true],
  [{ is_show_popup: true, is_stage_down: true }, true],
  [{ is_show_popup: true }, false],
  [{ is_stage_up: true }, false],
])('knows whether the result %j suggests another stage: %s', (result, isNews) =>
  expect(isStageNews(result)).toBe(isNews),
);

const down = { is_stage_down: true, focus_stage_id: 2 };

// A stage up wins if both directions are set. In stage 1 there is nothing lower, so the first
// button offers words instead, whatever `focus_stage_id` says.
it.each([
  [{ ...down, is_stage_up: true }, 3, 'Lên cấp thôi!', 'Để sau'],
  [down, 3, 'Về cấp độ 2', 'Tiếp tục cấp độ 3'],
  [down, 1, 'Nạp từ vựng', 'Tiếp tục cấp độ 1'],
])(
  'shows the buttons for the result %j in stage %s: "%s" and "%s"',
  (result, stageId, primary, secondary) =>
    expect(getTitleButtonNext(result, stageId)).toEqual({ primary, secondary }),
);
