import { retention } from '#/features/course/retention/feature';
import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { startStore, store } from '#/store/store';

import { usingApp } from './usage';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([retention]));

it("keeps the dot on the Learn tab lit once the server has reported a friend's nudge", async () => {
  const ping = (signal?: boolean) => {
    serve({ is_show_nudge_in_app_signal: signal });
    return ask(usingApp, { screen: 'HOME_SCREEN' });
  };
  await ping();
  expect(store.getState().reminder.isShowIconNoti).toBe(false);
  await ping(true);
  await ping(false);
  expect(store.getState().reminder.isShowIconNoti).toBe(true);
  expect(lastSent().body.start_time).toMatch(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/);
});
