/*
 * Checks that a statistics reply both sets and clears the stored review of the year, by running
 * the real request against a replaced transport and reading the store afterwards.
 */
import { newYear } from '#/features/account/new-year/feature';
import { serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { userReducer } from '../store/slice';
import { getStatistic } from './statistics';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: { user: userReducer } }, newYear]));

it('offers the review of the year as long as the statistics contain one', async () => {
  const year_end_review_block = { is_show_popup: true };
  serve({ year_end_review_block });
  await ask(getStatistic, {});
  expect(store.getState().newYear2024.isShowModalNewYear).toEqual(year_end_review_block);
  // This reply lacks the block, so the value that the first reply stored has to become null.
  serve({});
  await ask(getStatistic, {});
  expect(store.getState().newYear2024.isShowModalNewYear).toBeNull();
});
