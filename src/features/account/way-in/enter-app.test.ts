/*
 * Checks which routes are on the stack once `enterApp`, started from the login form, has its
 * reply.
 */
import { act } from '@testing-library/react-native';

import { renderRoute, stack, wait } from '#/components/testing/render-route';
import { serve } from '#/services/http/fake-server';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { enterApp } from './enter-app';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

const FORM = 'LOGIN_SCREEN';

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

// The onboarding opens on top of the form, while the Learn home leaves just the tabs. The null
// case is an empty reply, which must not count as an unfinished onboarding.
it.each([
  [{ is_completed_on_board: true }, ['BOTTOM_TAB']],
  [{ is_completed_on_board: false }, ['BOTTOM_TAB', FORM, 'NAME_INPUT']],
  [null, ['BOTTOM_TAB']],
])('after the reply %j, a sign-in leads to %j', async (level, routes) => {
  renderRoute(FORM, () => null);
  serve(level);
  act(() => void enterApp());
  await wait();
  expect(stack()).toEqual(routes);
});
