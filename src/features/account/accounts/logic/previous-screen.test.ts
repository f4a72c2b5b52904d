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

it.each([
  ['the sign-in', [{ name: 'START_SCREEN' }, { name: 'LOGIN_SCREEN' }, signUp], 'LOGIN_SCREEN'],
  ['nothing', [signUp], undefined],
  ['a tab', [tabs(2, 0), signUp], 'GYM_STACK'],
  ['tabs that have not moved yet', [tabs(undefined, 0), signUp], 'HOME_STACK'],
  ["any tab, with the tutor's second screen open", [tabs(2, 1), signUp], 'HOME_AI_SCREEN'],
])('finds %s below the sign-up', (_, routes, name) => expect(screenBelow({ routes })).toBe(name));
