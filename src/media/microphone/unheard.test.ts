import { act, renderHook } from '@testing-library/react-native';

import { noteTake, noteUnanswered, useUnheard } from './unheard';

jest.mock('#/store/selectors', () => ({ useSelector: () => false }));

const heard = () => noteTake(true);
const silent = () => noteTake(false);

it.each([
  ['two silent takes', [silent, silent], true],
  ['two takes without an answer', [heard, noteUnanswered, heard, noteUnanswered], true],
  ['one of each', [silent, heard, noteUnanswered], true],
  ['an answer in between', [heard, noteUnanswered, heard, heard, noteUnanswered], false],
  ['a silent take without an answer', [heard, silent, noteUnanswered], false],
  ['a take whose answer fails twice', [heard, noteUnanswered, noteUnanswered], false],
])('after %s, knows whether the learner can be heard', (_, events, isUnheard) => {
  noteTake(true);
  const { result } = renderHook(useUnheard);
  act(() => events.forEach((happen) => happen()));
  expect(result.current).toBe(isUnheard);
});
