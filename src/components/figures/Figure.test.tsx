/*
 * Renders whole figures against a mocked transport and fake timers, then reads the visible picture
 * from the style of the animated sheet. `answer` sets the reply, `show` mounts a figure and waits
 * for its file, and `pictureOf` turns the sheet's offset back into a picture number. Call `answer`
 * before `show` in tests that load a JSON file, because the request starts on mounting.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { Picture } from '#/platform/drawing/picture';
import { transmit } from '#/services/http/transport';

import { Figure, type FigureHandle, type FigureProps } from './Figure';
import type { FigureFile, PartState } from './figure-file';

jest.mock('#/services/http/transport');
jest.useFakeTimers();

/**
 * The order matters: the state without conditions comes last, as it would otherwise win over
 * `run`. The tap state is skipped until it is fired, and lasts 2 × 200 = 400 ms.
 */
const states: PartState[] = [
  { when: { run: true }, pictures: [1] },
  { on: 'tap', pictures: [2, 3], ms: 200 },
  { pictures: [0] },
];
/**
 * Four pictures in one row, so each step to the next picture moves the sheet by 25%.
 */
const part = { strip: 'cat.webp', length: 4, columns: 4, x: 0, y: 0, width: 10, height: 10 };
const file: FigureFile = {
  artboards: { main: { width: 10, height: 10, stateMachine: 'cat', parts: [{ ...part, states }] } },
};

const answer = (data: unknown, status = 200) =>
  jest.mocked(transmit).mockResolvedValue({
    data,
    status,
    headers: {},
    problem: status === 200 ? undefined : 'CLIENT_ERROR',
  });

/**
 * Compared by identity with `toBe`, so the tests must share this one object.
 */
const STAND_IN = { uri: 'stand-in' };
/**
 * `loadFigure` keeps loaded files by address for as long as the module lives. A new address for
 * each figure stops one test from getting another's file.
 */
let addresses = 0;

async function show(props: Partial<FigureProps> = {}) {
  const url = `https://a.vn/${addresses++}.json`;
  const figure = (more?: Partial<FigureProps>) => (
    <Figure {...{ url, width: 10, height: 10, standIn: STAND_IN }} {...props} {...more} />
  );
  const view = render(figure());
  // Lets the promises of the loading settle, so that the figure has its file, or has failed,
  // before the test goes on.
  await act(() => jest.advanceTimersByTimeAsync(0));
  const setInputs = (inputs: FigureProps['inputs']) => view.rerender(figure({ inputs }));
  return { ...view, setInputs };
}

/** The number of the picture that shows. During an animation, this is the animation's first picture. */
function pictureOf({ UNSAFE_getByType }: Awaited<ReturnType<typeof show>>) {
  const style = StyleSheet.flatten(UNSAFE_getByType(Animated.View).props.style);
  // A state with several pictures has keyframes, and a still one has a plain transform.
  const { transform } = style.animationName?.['0.000%'] ?? style;
  // An offset of -50% gives picture 2.
  return Math.abs(parseFloat(transform[0].translateX)) / 25;
}

it('follows its inputs, and ignores unknown ones', async () => {
  answer(file);
  const ref = createRef<FigureHandle>();
  const view = await show({ ref, stateMachine: 'cat' });
  expect(pictureOf(view)).toBe(0);
  view.setInputs({ run: true, fly: true });
  expect(pictureOf(view)).toBe(1);
  act(() => ref.current!.fire('fly'));
  expect(pictureOf(view)).toBe(1);
});

it('plays its whole reaction again at a second tap', async () => {
  answer(file);
  const ref = createRef<FigureHandle>();
  const view = await show({ ref });
  act(() => ref.current!.fire('tap'));
  act(() => jest.advanceTimersByTime(300));
  act(() => ref.current!.fire('tap'));
  // Now 600 ms after the first tap. Its timer ran out at 400 ms but must not end the second round,
  // which lasts from 300 to 700 ms.
  act(() => jest.advanceTimersByTime(300));
  expect(pictureOf(view)).toBe(2);
  act(() => jest.advanceTimersByTime(100));
  expect(pictureOf(view)).toBe(0);
});

// An error status and a reply without artboards both make `loadFigure` reject.
it.each([
  ['can’t be loaded', {}, 404],
  ['isn’t a figure', '<html>', 200],
])('shows its stand-in if its file %s', async (_, data, status) => {
  answer(data, status);
  const view = await show();
  expect(view.UNSAFE_getByType(Picture).props.source).toBe(STAND_IN);
});

it('shows its stand-in if its pictures cannot be loaded', async () => {
  answer(file);
  // An unknown artboard name falls back to the first artboard, so the pictures are still drawn and
  // can then fail.
  const view = await show({ artboard: 'none of its own' });
  act(() => view.UNSAFE_getByType(Picture).props.onError());
  expect(view.UNSAFE_getByType(Picture).props.source).toBe(STAND_IN);
});

it('shows its stand-in if the player for its kind of file cannot be loaded', async () => {
  Object.assign(globalThis, { navigator: { onLine: true } });
  // The path doesn't end in `.json`, so `VectorFigure` is chosen, and it reports its failure
  // through the same `onFail`.
  const view = await show({ url: 'https://a.vn/cat.riv?token=1' });
  expect(view.UNSAFE_getByType(Picture).props.source).toBe(STAND_IN);
});
