import type { TabName } from '#/constants/tab-routes';

import { pressTab, type TabPress } from './tab-press';

const guest = { isFocused: false, isDeep: false, isGuest: true };
const learner = { ...guest, isGuest: false };

test.each<[string, TabName, typeof guest, TabPress]>([
  ['a guest has to sign up to open Profile', 'PROFILE_STACK', guest, 'register'],
  ['a guest can open the Gym', 'GYM_STACK', guest, 'switch'],
  ['a learner opens Profile', 'PROFILE_STACK', learner, 'switch'],
  [
    'Learn, pressed on one of its later screens, returns to the first',
    'HOME_STACK',
    { ...learner, isFocused: true, isDeep: true },
    'popToTop',
  ],
  [
    'Learn, pressed on its first screen, reloads it',
    'HOME_STACK',
    { ...learner, isFocused: true },
    'reload',
  ],
  [
    'the Gym, pressed on one of its later screens, returns to the first and reloads it',
    'GYM_STACK',
    { ...learner, isFocused: true, isDeep: true },
    'returnAndReload',
  ],
])('%s', (_, tab, where, expected) => {
  expect(pressTab(tab, where)).toBe(expected);
});
