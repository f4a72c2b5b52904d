import { act, fireEvent, screen } from '@testing-library/react-native';

import { renderInHost } from '#/components/testing/render-in-host';

import { DragDropWord } from './DragDropWord';

jest.mock('#/media/global-audio', () => ({ playAudio: jest.fn() }));
// Nothing has a size in Jest. Here each word is 60 wide, and all are in one row.
jest.mock('#/components/word-bank/measure-row', () => ({
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 4 }, (_, index) => ({ x: 60 * index, y: 0, width: 60 })),
  }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The duration of a frame, in milliseconds. A word that is pressed moves in the next frame. */
const FRAME = 17;
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

async function place(...words: string[]) {
  for (const word of words) {
    const chip = screen.getByRole('button', { name: new RegExp(`^${word}`) });
    fireEvent(chip, 'accessibilityAction');
    await wait(FRAME);
  }
}
const button = (name: string) => screen.queryByRole('button', { name });

/** Presses a button, then waits until the verdict has appeared and buttons accept presses again. */
async function press(name: string) {
  fireEvent.press(button(name)!);
  await wait(700);
}

async function show() {
  const toNextModule = jest.fn();
  renderInHost(
    <DragDropWord
      data={{ type: 'SHUFFLE_SENTENCE', data: { words: ['How', 'are', 'you'] } }}
      toNextModule={toNextModule}
    />,
  );
  await wait(FRAME);
  return toNextModule;
}

it('lets the learner go on after the third wrong sentence', async () => {
  const toNextModule = await show();
  expect(button('Kiểm tra')).toBeNull();
  for (const next of ['Làm lại', 'Làm lại', 'Tiếp tục']) {
    await place('are', 'How', 'you');
    await press('Kiểm tra');
    expect(toNextModule).not.toHaveBeenCalled();
    await press(next);
  }
  expect(toNextModule).toHaveBeenCalledTimes(1);
});

it('goes on only once after the right sentence, even if the button is pressed twice', async () => {
  const toNextModule = await show();
  await place('How', 'are', 'you');
  await press('Kiểm tra');
  expect(button('Làm lại')).toBeNull();
  const goOn = button('Tiếp tục')!;
  fireEvent.press(goOn);
  fireEvent.press(goOn);
  await wait(1000);
  expect(toNextModule).toHaveBeenCalledTimes(1);
});
