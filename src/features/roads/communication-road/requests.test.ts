/*
 * Checks the road's requests through the real store, with a fake server in place of the network.
 * `serve` queues replies, which are used up in the order in which requests go out, and `sent` and
 * `lastSent` show what was asked. The store is started once for the whole run, so what one test
 * keeps in it is still there in the next.
 */
import { newYear } from '#/features/account/new-year/feature';
import { study } from '#/features/study/study-lessons/feature';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, sent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { requestSearchTopic, requestSituationHome } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([study, newYear]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

describe('the communication road', () => {
  it('loads together with its lessons, and stores the flags of the reply', async () => {
    GlobalVariable.router_button_discovery = 'hoc_tu';
    serve({ stages: [], is_show_learning_by_choice_entry: true });
    serve({ lessons: [] });
    await expect(ask(requestSituationHome, { is_open_app: true })).resolves.toEqual({
      lessonSituation: { stages: [], is_show_learning_by_choice_entry: true },
      lessonTopicDetail: { lessons: [] },
    });
    // The road's request goes out before the one for the lessons, so it comes first. Booleans
    // reach the query as text.
    expect(sent()[0]!.query).toMatchObject({
      is_open_app: 'true',
      router_button_discovery: 'hoc_tu',
    });
    // The value goes out with one load and is then cleared, so a later load won't send it again.
    expect(GlobalVariable.router_button_discovery).toBeNull();
    expect(store.getState()).toMatchObject({
      gym: { is_show_learning_by_choice_entry: true, is_show_learning_energy_entry: false },
      newYear2024: { isReadNewYear: true },
    });
  });

  it("fails if its lessons can't be loaded, and then stores nothing", async () => {
    serve({
      stages: [],
      is_show_learning_energy_entry: true,
      is_show_year_end_review_signal: true,
    });
    // This answers the second request, the one for the lessons. It has no data, and the load
    // counts it as a refusal.
    serve(undefined, { status: 201 });
    await expect(ask(requestSituationHome, { is_open_app: true })).rejects.toBeDefined();
    // The road's own reply had set both flags, so either value would differ here if `keep` had
    // run.
    expect(store.getState().gym.is_show_learning_energy_entry).toBe(false);
    expect(store.getState().newYear2024.isReadNewYear).toBe(true);
  });
});

it('sends one search for a keyword typed without a pause, with its wildcards escaped', async () => {
  jest.useFakeTimers();
  serve({ topics: [] });
  const onSuccess = jest.fn();
  // The four keywords come 100 ms apart, so nothing has been sent after 400 ms. Another 200 ms
  // makes a pause of 300 ms after the last keyword, and that one goes out.
  for (const keyword of ['5', '50', '50%', ' 50%_  phở'.normalize('NFD')]) {
    store.dispatch(requestSearchTopic({ data: { keyword, isDelay: true }, onSuccess }));
    await jest.advanceTimersByTimeAsync(100);
  }
  expect(sent()).toEqual([]);
  await jest.advanceTimersByTimeAsync(200);
  jest.useRealTimers();
  expect(sent()).toHaveLength(1);
  // The outer space is gone, the double space is single and the decomposed letters are joined. `%`
  // has become `%25` and `_` has become `%5F`.
  expect(lastSent().query.keyword).toBe('50%25%5F phở');
  expect(onSuccess).toHaveBeenCalledTimes(1);
});
