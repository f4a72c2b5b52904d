/*
 * Replays a number of earlier prompts into the real store and checks the decision at a fixed time.
 */
import { startStore, store } from '#/store/store';

import { isShowPermissionNoti } from './notification-prompt';
import { lastDateShowPopupNoti } from './store/actions';
import { userReducer } from './store/slice';

// At 23:30 on 10 March, 7 March is almost four days ago; rounded down to 3, that isn't more than
// `REST_DAYS`. 6 March gives 4, so the count no longer matters.
it.each([
  ['never asked', null, 0, true],
  ['asked today', '10-03-2026', 1, false],
  ['asked yesterday, with daily prompts left', '09-03-2026', 3, true],
  ['asked yesterday, with none left', '09-03-2026', 4, false],
  ['asked three days ago', '07-03-2026', 4, false],
  ['asked four days ago', '06-03-2026', 9, true],
])('may ask for notifications if the learner was %s: %s', async (_, day, count, expected) => {
  jest.useFakeTimers({ now: new Date(2026, 2, 10, 23, 30), doNotFake: ['setImmediate'] });
  await startStore([{ slices: { user: userReducer } }]);
  store.dispatch({ type: 'LOG_OUT' });
  for (let asked = 0; day && asked < count; asked += 1) {
    store.dispatch(lastDateShowPopupNoti({ data: { lastDateShowPopupNoti: day } }));
  }
  expect(isShowPermissionNoti()).toBe(expected);
  jest.useRealTimers();
});
