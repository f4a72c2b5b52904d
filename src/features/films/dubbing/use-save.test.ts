/*
 * Checks when a saved dub leads to its result: once, and only while the learner still waits for
 * it. Dispatch is a mock, so nothing is sent and no reply comes by itself. A test presses, takes
 * the payload of the last dispatched save, and calls its callbacks by hand in the order that it
 * wants to try.
 */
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

/** Renders `useSave` for a dub that has reached its last card. */
function open() {
  const onSaved = jest.fn();
  // One past the last line: with a single script, `place` is 1.
  const dub: Dub = { ...startDub(scripts), place: scripts.length };
  const { result, rerender } = renderHook(
    (now: Dub) => useSave({ video: { id: 1, link: 'film.mp4', scripts } }, now, { onSaved }),
    { initialProps: dub },
  );
  const press = () => act(async () => void result.current[0]());
  return { onSaved, dub, result, rerender, press };
}

/**
 * A press dispatches the reload of the road first and the save second, so the last call is the
 * save.
 */
const lastSave = () => mockDispatch.mock.lastCall![0].payload;

it.each<[string, (dub: Dub) => Dub, number]>([
  ['have waited', (dub) => dub, 1],
  ['have gone back to a line', (dub) => ({ ...dub, place: 0 }), 0],
  ['are saying a line', (dub) => ({ ...dub, take: { place: 0 } as Dub['take'] }), 0],
  ['have said a line again', (dub) => ({ ...dub, lines: [...dub.lines] }), 0],
])(
  'opens the result of a saved dub only if the learner still waits for it: they %s',
  async (_, goOn, times) => {
    const { onSaved, dub, result, rerender, press } = open();
    await press();
    // Changes the dub between the press and the reply. A copied `lines` array counts as a new take
    // even with equal contents, because `useSave` compares the arrays by identity.
    rerender(goOn(dub));
    act(() => lastSave().onSuccess({ score: 80 }));
    expect(onSaved).toHaveBeenCalledTimes(times);
    expect(result.current[1]).toBe(false);
  },
);

it('opens the result only once if a failed save arrives while the dub is being saved again', async () => {
  const { onSaved, press } = open();
  await press();
  const first = lastSave();
  act(() => first.onFail({}));
  await press();
  // The second press is pending by now, so this late reply to the first one must be ignored.
  act(() => first.onSentLate({ score: 80 }));
  act(() => lastSave().onSuccess({ score: 80 }));
  expect(onSaved).toHaveBeenCalledTimes(1);
});
