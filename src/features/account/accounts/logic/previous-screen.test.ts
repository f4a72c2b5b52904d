/*
 * Checks `screenBelow` against hand-built navigation states in which the sign-up is the last
 * route.
 */
import { screenBelow } from './previous-screen';

/** The tab screen. `index` is the open tab, and `tutorIndex` the open screen in the tutor's tab. */
const tabs = (index: number | undefined, tutorIndex: number) => ({
  name: 'BOTTOM_TAB',
  state: {
    index,
    routes: [
      { name: 'HOME_STACK' },
      { name: 'AI_LUMORA_STACK', state: { index: tutorIndex, routes: [] } },
      { name: 'GYM_STACK' },
      { name: 'PROFILE_STACK' },
    ],
  },
});
const signUp = { name: 'REGISTER_SCREEN' };

// In `tabs(2, 1)` the tutor's nested index 1 outranks the open tab 2, while `tabs(2, 0)` falls
// through to the third tab, `GYM_STACK`. An undefined index counts as 0, hence `HOME_STACK`.
it.each([
  ['the sign-in', [{ name: 'START_SCREEN' }, { name: 'LOGIN_SCREEN' }, signUp], 'LOGIN_SCREEN'],
  ['nothing', [signUp], undefined],
  ['a tab', [tabs(2, 0), signUp], 'GYM_STACK'],
  ['the first tab, before any other has been opened', [tabs(undefined, 0), signUp], 'HOME_STACK'],
  [
    "the tutor's home screen if the tutor's tab shows an outline, even while another tab is open",
    [tabs(2, 1), signUp],
    'HOME_AI_SCREEN',
  ],
])('finds what is below the sign-up: %s', (_, routes, name) =>
  expect(screenBelow({ routes })).toBe(name),
);
