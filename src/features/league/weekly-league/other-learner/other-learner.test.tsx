import { screen } from '@testing-library/react-native';

import { renderRoute, wait } from '#/components/testing/render-route';
import { accounts } from '#/features/account/accounts/feature';
import { lastSent, serve } from '#/services/http/fake-server';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import ProfileUserOtherScreen from './ProfileUserOtherScreen';
import { weekOf } from './week';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => '{"user":{"profile":{"id":102}}}', write: async () => {} },
}));
jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }, accounts]));
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  [
    [0, 0],
    [0, 0],
    [0, 1, 2, 3],
  ],
  [[247, 3], undefined, [0, 82, 164, 247]],
  [[1], [5], [0, 2, 4, 5]],
])('draws the scores %j and %j on the scale %j', (partner, own, axis) => {
  expect(weekOf(partner, own).axis).toEqual(axis);
});

it.each([
  [{ data: { user_id: 7 } }, '7', ['30 KN', '12 KN']],
  [{ data: { user_id: 102 } }, '102', ['12 KN']],
  [undefined, '0', ['30 KN', '12 KN']],
])(
  'compares the learner (user 102) with others, but not with themselves: %j',
  async (params, user_id, totals) => {
    serve({ partner_scores: [10, 20], user_scores: [12], statistics: [{ description: 'top 3' }] });
    renderRoute('PROFILE_USER_OTHER_SCREEN', ProfileUserOtherScreen, params);
    await wait(600);
    expect(lastSent().query).toMatchObject({ user_id });
    expect(screen.getAllByText(/ KN$/).map(({ children }) => children.join(''))).toEqual(totals);
  },
);
