import { act, renderHook } from '@testing-library/react-native';

import { startDub, type Dub } from './logic/dub';
import { useSave } from './use-save';

const mockDispatch = jest.fn();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const scripts = [{ id: 1, start_time: 0, end_time: 1000, script_en: 'Hello.' }];

it.each<[string, (dub: Dub) => Dub, number]>([
  ['have waited', (dub) => dub, 1],
  ['are saying a line', (dub) => ({ ...dub, take: { place: 0 } as Dub['take'] }), 0],
  ['have said a line anew', (dub) => ({ ...dub, lines: [...dub.lines] }), 0],
])('leads to the result of a saved dub those who %s', async (_, goOn, times) => {
  const onSaved = jest.fn();
  const initialProps = startDub(scripts);
  const { result, rerender } = renderHook(
    (dub: Dub) =>
      useSave({ video: { id: 1, link: 'film.mp4', scripts } }, dub, {
        onSaved,
        finishSaves: async () => {},
      }),
    { initialProps },
  );
  await act(async () => result.current[0]());
  rerender(goOn(initialProps));
  act(() => mockDispatch.mock.lastCall![0].payload.onSuccess({ score: 80 }));
  expect(onSaved).toHaveBeenCalledTimes(times);
  expect(result.current[1]).toBe(false);
});
