/*
 * Plays through whole answers in `DragDrop` on a fake clock: building, checking, returning words
 * to the bank and reviewing. The helpers press words by their labels and let a frame pass after
 * each press, and `answer` reads the sentence back from the same labels. What the bank reports to
 * its screen is collected in `told`. The waiting times in the tests follow the bank's own delays,
 * so a change to those delays has to be made here, too.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { Sounds } from '#/assets/sounds';
import { playAudio } from '#/media/global-audio';

import { DragDrop } from './DragDrop';

// Jest lifts these mocks above the imports, so `DragDrop` already gets them when it loads.
jest.mock('#/media/global-audio', () => ({ playAudio: jest.fn() }));
// In Jest nothing has a size, so we make every word 60 wide and put all of them in one row.
jest.mock('./measure-row', () => ({
  // The boxes start at 0, 60, 120 and 180 and end at 240, within the width of 300. There are four
  // because `bank` passes four words, so a test with another number needs another length.
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 4 }, (_, index) => ({ x: 60 * index, y: 0, width: 60 })),
  }),
}));

const told = {
  showToast: jest.fn(),
  handleNext: jest.fn(),
  isFail: jest.fn(),
  handleFullAnser: jest.fn(),
  handleInActive: jest.fn(),
};

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls of the test before, because `told` and `playAudio` are shared and the tests
  // count calls.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

/** One frame, in milliseconds. After a press, the words move with the next frame. */
const FRAME = 17;
/**
 * The async form of `act` also lets pending promises finish and their updates render.
 */
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

/**
 * `props` come last and can replace anything above them. The words stay equal between renders, so
 * a rerender keeps the answer.
 */
const bank = (props?: Partial<ComponentProps<typeof DragDrop>>) => (
  <DragDrop
    words={['are', 'How', 'you', 'remove']}
    rightAnswers={['How', 'are', 'you']}
    {...told}
    {...props}
  />
);

async function show(props?: Partial<ComponentProps<typeof DragDrop>>) {
  render(bank(props));
  await wait(FRAME);
}

/**
 * Matches only the start, because the label of a word in the answer goes on with its place and
 * perhaps its result. This finds a word in the bank and in the answer alike.
 */
const word = (text: string) => screen.getByRole('button', { name: new RegExp(`^${text}`) });

async function press(...texts: string[]) {
  for (const text of texts) {
    fireEvent(word(text), 'accessibilityAction');
    await wait(FRAME);
  }
}

async function removeLast() {
  fireEvent.press(screen.getByRole('button', { name: 'Xoá từ cuối' }));
  await wait(FRAME);
}

/** The words of the answer, read from their labels for screen readers. */
const answer = () =>
  screen
    .queryAllByRole('button', { name: /từ thứ/ })
    .map(({ props }) => (props.accessibilityLabel as string).split(/, từ thứ | trong câu/))
    .sort(([, a], [, b]) => Number(a) - Number(b))
    .map(([text, , result]) => text! + result);

it('builds an answer and takes it apart again', async () => {
  await show({ autoCheck: false });
  await removeLast();
  await press('you', 'How', 'are');
  expect(answer()).toEqual(['you', 'How', 'are']);
  expect(told.handleFullAnser).toHaveBeenCalledTimes(1);
  // Pressing a word of the answer sends it back. "you are" is left, and `removeLast` then takes
  // "are".
  await press('How');
  await removeLast();
  expect(answer()).toEqual(['you']);
  expect(told.handleInActive).toHaveBeenCalledTimes(2);
  await press('How', 'are');
  expect(told.handleFullAnser).toHaveBeenCalledTimes(2);
  await wait(5000);
  expect(told.showToast).not.toHaveBeenCalled();
});

it('marks the wrong words, sends all words back to the bank and checks the next answer', async () => {
  await show();
  await press('How', 'you', 'are');
  // The answer is full and its check is due, so neither this press nor `removeLast` changes it.
  await press('are');
  await removeLast();
  await wait(130);
  // `answer` splits each label into word, place and result, sorts by place and joins word and
  // result. Only "How" is where the right sentence has it.
  expect(answer()).toEqual(['How: đúng', 'you: sai', 'are: sai']);
  expect(playAudio).toHaveBeenLastCalledWith(Sounds.wrong);
  expect(told.showToast).toHaveBeenLastCalledWith(false);

  // The words return one by one in the order of the bank, not of the answer: "are", then "How",
  // then "you", 200 ms apart.
  await wait(1500);
  await wait(FRAME);
  expect(answer()).toEqual(['How', 'you']);
  await wait(200);
  expect(answer()).toEqual(['you']);
  await wait(200);
  expect(answer()).toEqual([]);

  await press('How', 'are', 'you');
  await wait(130);
  expect(answer()).toEqual(['How: đúng', 'are: đúng', 'you: đúng']);
  expect(told.handleNext).not.toHaveBeenCalled();
  await wait(1500);
  expect(told.handleNext).toHaveBeenCalledTimes(1);
});

it("doesn't touch a word that the learner moves while the others return to the bank", async () => {
  await show();
  await press('you', 'How', 'are');
  await wait(130);
  await wait(1500);
  await wait(FRAME);
  // "are" is already back in the bank. The learner now sends "you" back, too, and puts "are" into the answer
  // again.
  await press('you', 'are');
  // "How" still returns when its time comes. "you" is already back and must not be moved again,
  // and "are" has had its turn, so it stays in the answer.
  await wait(1000);
  expect(answer()).toEqual(['are']);
});

it.each([
  ['rejects a right but unfinished answer', ['How', 'are'], ['isFail']],
  ['accepts the whole sentence', ['How', 'are', 'you'], ['handleNext']],
])('%s when the screen asks for a check', async (_, texts, outcome) => {
  await show({ autoCheck: false });
  await press(...texts);
  // Only `isSubmit` changes, so the same bank checks the answer that was just built.
  screen.rerender(bank({ autoCheck: false, isSubmit: true }));
  await wait(130);
  // Looks at both callbacks, so the test also fails if the wrong one is called as well.
  const called = (['isFail', 'handleNext'] as const).filter((name) => told[name].mock.calls.length);
  expect(called).toEqual(outcome);
  // After this check, the learner can't move any words.
  const before = answer();
  await press('How');
  await removeLast();
  // Unlike after an automatic check, a wrong answer stays in place with its marks, however long
  // the learner waits.
  await wait(5000);
  expect(answer()).toEqual(before);
});

it("doesn't call handleNext after its screen has closed", async () => {
  await show();
  await press('How', 'are', 'you');
  await wait(130);
  // The words are marked by now, but `handleNext` is still to come, so the unmount has to cancel
  // it.
  screen.unmount();
  await wait(5000);
  expect(told.handleNext).not.toHaveBeenCalled();
});

it('shows an old answer and then the right one', async () => {
  const selected = ['you', 'How', 'are'].map((text, order) => ({
    word: text,
    order,
    id: ['are', 'How', 'you'].indexOf(text),
  }));
  // The ids are positions in the `words` of `bank`: 2 for "you", 1 for "How" and 0 for "are". No
  // word is in its right place, so all three are marked wrong.
  await show({ isShowResult: true, selected });
  expect(answer()).toEqual(['you: sai', 'How: sai', 'are: sai']);
  expect(screen.queryByRole('button', { name: 'Xoá từ cuối' })).toBeNull();
  await wait(2000);
  await wait(FRAME);
  expect(answer()).toEqual(['How: đúng', 'are: đúng', 'you: đúng']);
  // The bank arranged these words itself, and that doesn't count as the learner filling the
  // answer.
  expect(told.handleFullAnser).not.toHaveBeenCalled();
});
