/*
 * Runs the level request against a fake reply and checks which parts of the store its groups
 * reach, using the real slices of `learnFeed`.
 */
import { learnFeed } from '#/features/course/learn-feed/feature';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { getLevelAction } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([learnFeed]));

it("stores the learner's groups, but `learning_energy_ab_type` only if `flexible_onboard_topic_ab_type` comes with it", async () => {
  serve({ retention_ab_type: 'B', learning_energy_ab_type: 'B', course_combo_ab_type: 'B' });
  await ask(getLevelAction, {});
  expect(lastSent().query).toMatchObject({ version: 'v4' });
  const { level, ab, stage } = store.getState();
  // The reply says 'B' for `learning_energy_ab_type`, but without `flexible_onboard_topic_ab_type`
  // no action carries it to this slice, so 'A' remains.
  expect(level).toMatchObject({ retention_ab_type: 'B', learning_energy_ab_type: 'A' });
  expect(ab.abTestingTuVung).toBe('B');
  expect(stage).toMatchObject({ course_combo_ab_type: 'B', is_show_popup_continue: false });
});
