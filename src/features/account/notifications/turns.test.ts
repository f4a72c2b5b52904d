/*
 * Checks `isTurnToAsk` for one screen: it may ask if it hasn't asked yet, or once no recorded
 * screen is still false.
 */
import { SCREEN_NAME } from '#/constants/route-names';

import { isTurnToAsk } from './turns';

jest.mock('#/store/store');

it.each([
  [{ FINISH_LISTEN_SCREEN: false }, true],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: false }, false],
  [{ FINISH_LEARNING_SCREEN: true, FINISH_LISTEN_SCREEN: true }, true],
])(
  'lets FINISH_LEARNING_SCREEN ask for notifications if `hasAsked` is %j: %s',
  (hasAsked, isTurn) => {
    expect(isTurnToAsk(hasAsked, SCREEN_NAME.FINISH_LEARNING_SCREEN)).toBe(isTurn);
  },
);
