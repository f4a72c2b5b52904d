import { pressTab } from './tab-press';

const guest = { isFocused: false, isDeep: false, isGuest: true };

test.each([
  ['a guest on Profile signs up first', 'PROFILE_STACK', guest, 'register', undefined],
  ['a guest may look at the Gym', 'GYM_STACK', guest, 'switch', undefined],
  [
    'a learner on Profile',
    'PROFILE_STACK',
    { isFocused: false, isDeep: false, isGuest: false },
    'switch',
    undefined,
  ],
  [
    'Learn with a deeper screen',
    'HOME_STACK',
    { isFocused: true, isDeep: true, isGuest: false },
    'popToTop',
    undefined,
  ],
  [
    'Learn at its first screen',
    'HOME_STACK',
    { isFocused: true, isDeep: false, isGuest: false },
    'reload',
    'UPDATE_LOADING_HOME',
  ],
  [
    'the Gym reloads at any depth',
    'GYM_STACK',
    { isFocused: true, isDeep: true, isGuest: false },
    'reload',
    'UPDATE_LOADING_GYM',
  ],
] as const)('%s', (_, tab, where, expected, type) => {
  const press = pressTab(tab, where);
  expect(press.do).toBe(expected);
  expect(press.do === 'reload' ? press.action.type : undefined).toBe(type);
});
