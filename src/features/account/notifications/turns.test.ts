import { SCREEN_NAME } from '#/constants/route-names';

import { isTurnToAsk } from './turns';

jest.mock('#/store/store');

it.each([
  [{ FINISH_LISTEN_SCREEN: false }, true],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: false }, false],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: true }, true],
])('if `hasAsked` is %j, lets the finish screen ask for notifications: %s', (hasAsked, isTurn) => {
  expect(isTurnToAsk(hasAsked, SCREEN_NAME.FINISH_LEARNING_SCREEN)).toBe(isTurn);
});
