import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { PRAISE_TEXTS } from '#/components/steps/reactions';
import { submitSpeakNewWord } from '#/features/lessons/lesson-base/requests';
import { playSound } from '#/platform/playback/sound';
import { GlobalVariable } from '#/services/global-variable';

import type { PictureChoiceData, SentencesChoiceData, WordChoiceData } from '../step';
import { TabArrangeStruct } from './TabArrangeStruct';
import { TabChooseAllSentenceStruct } from './TabChooseAllSentenceStruct';
import { TabChoosePictureStruct } from './TabChoosePictureStruct';
import { TabChooseSentenceStruct } from './TabChooseSentenceStruct';

const mockDispatch = jest.fn();
const mockStop = jest.fn();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('#/store/selectors', () => ({ useSelector: () => false }));
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: mockStop })) }));
// Lists are reversed instead of shuffled. A test then knows the place of each item, and still sees that the
// list was shuffled.
jest.mock('#/utils/lists', () => ({ shuffle: (list: unknown[]) => list.reverse() }));
// Jest has no layout, so this mock puts all words in one row, each 60 points wide.
jest.mock('#/components/word-bank/measure-row', () => ({
  measureRow: () => ({
    containerWidth: 300,
    boxes: Array.from({ length: 4 }, (_, index) => ({ x: 60 * index, y: 0, width: 60 })),
  }),
}));

const PRAISE = PRAISE_TEXTS[3];
const TRY_AGAIN = 'Chưa đúng rồi, thử lại nha';
const GIVE_UP = 'Sai quá rồi bạn ơi';

const onNext = jest.fn();
const totalCorrect = { current: 0 };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  totalCorrect.current = 2;
});
afterEach(() => jest.useRealTimers());

/** Advances the time in small steps, because the effect of one timer may set the next timer. */
async function wait(ms: number) {
  for (let left = ms; left > 0; left -= 50) await act(async () => jest.advanceTimersByTime(50));
}

async function expectHandOverAfter(ms: number) {
  await wait(ms - 50);
  expect(onNext).not.toHaveBeenCalled();
  await wait(50);
  expect(onNext.mock.calls).toEqual([[]]);
  await act(async () => jest.advanceTimersByTime(10_000));
  expect(onNext).toHaveBeenCalledTimes(1);
}

const button = (text: string) => screen.getByRole('button', { name: new RegExp(`^${text}\\b`) });
const toast = () => screen.queryByRole('alert');
const sounds = () => jest.mocked(playSound).mock.calls.map(([source]) => source);

/** Presses several buttons before the next render, as two fingers can. */
const press = (...texts: string[]) =>
  act(() => texts.map(button).forEach((each) => fireEvent.press(each)));

describe('the picture drill', () => {
  const show = (data?: PictureChoiceData) =>
    render(
      <TabChoosePictureStruct
        data={{ answers: ['d', 'c', 'b', 'a', 'fifth'], true_answer: 'a', ...data }}
        onNext={onNext}
        totalCorrect={totalCorrect}
      />,
    );
  const pictures = () => screen.getAllByRole('button');
  const pick = (...places: number[]) =>
    act(() => places.forEach((place) => fireEvent.press(pictures()[place]!)));

  it.each([
    [[0], [PRAISE], 3],
    [[1, 2, 0], [TRY_AGAIN, TRY_AGAIN, PRAISE], 0],
    [[1, 2, 3], [TRY_AGAIN, TRY_AGAIN, GIVE_UP], 0],
  ])('answers picks of the pictures %j with the toasts %j', async (picks, toasts, run) => {
    show();
    expect(pictures()).toHaveLength(4);
    picks.forEach((place, index) => {
      pick(place);
      expect(toast()).toHaveTextContent(toasts[index]!);
    });
    expect(screen.queryAllByRole('button', { disabled: false })).toEqual([]);
    expect(totalCorrect.current).toBe(run);
    await expectHandOverAfter(1300 + 850);
    expect(pictures()[0]).toHaveAccessibleName('Hình 1: đúng');
  });

  it('ignores picks that land at the same time as the right one', async () => {
    show();
    pick(0, 0, 1);
    expect(toast()).toHaveTextContent(PRAISE);
    expect(totalCorrect.current).toBe(3);
    await expectHandOverAfter(1300 + 850);
  });

  it('ends once every picture has been picked, if there are fewer than four', async () => {
    show({ answers: ['b', 'c'] });
    pick(0, 1);
    await expectHandOverAfter(1300 + 850);
  });

  it('plays its question once, and stops its sounds when it unmounts', () => {
    show({ question_audio: 'https://media/question.mp3' });
    pick(1);
    expect(sounds()).toEqual([{ uri: 'https://media/question.mp3' }, Sounds.wrong]);
    screen.unmount();
    expect(mockStop).toHaveBeenCalled();
  });
});

describe('the word drill', () => {
  const show = (answers: string, data?: WordChoiceData) =>
    render(
      <TabChooseSentenceStruct
        data={{ word: 'I am + V-ing', answers: answers.split(''), true_answer: 'a', ...data }}
        onNext={onNext}
        totalCorrect={totalCorrect}
      />,
    );
  const praised = `${PRAISE}I am+V-ing`;
  const failed = `${GIVE_UP}I am+V-ing`;

  it.each([
    ['abc', 'a', [praised], 1000, 3, true],
    ['ab', 'b', [TRY_AGAIN], 1000, 0, false],
    ['abc', 'ba', [TRY_AGAIN, praised], 1000, 0, true],
    ['abc', 'bc', [TRY_AGAIN, failed], 2000, 0, true],
    ['abcd', 'bca', [TRY_AGAIN, failed, praised], 2000, 0, true],
    ['abcd', 'bcd', [TRY_AGAIN, failed, failed], 1000, 0, true],
    ['aabbc', 'bc', [TRY_AGAIN, failed], 2000, 0, true],
    ['a', '', [], 1000, 2, false],
  ])(
    'offers the choices "%s", and ends after the presses "%s"',
    async (answers, presses, toasts, pause, run, isGreen) => {
      show(answers);
      presses.split('').forEach((choice, index) => {
        press(choice);
        expect(toast()).toHaveTextContent(toasts[index]!);
      });
      expect(screen.queryAllByRole('button', { disabled: false })).toEqual([]);
      expect(totalCorrect.current).toBe(run);
      await expectHandOverAfter(pause + 1500);
      expect(button('a')).toHaveAccessibleName(isGreen ? 'a: đúng' : 'a');
    },
  );

  it('reveals the right choice without a sound, and lets the learner press it', async () => {
    show('abcd');
    press('b', 'c');
    await wait(950);
    expect(button('a')).toHaveAccessibleName('a');
    await wait(1150);
    expect(button('a: đúng')).toBeEnabled();
    expect(toast()).toHaveTextContent(/^Học lại sau nhé/);
    expect(sounds()).toEqual([Sounds.wrong, Sounds.wrong]);
    press('a');
    await wait(150);
    expect(sounds()[2]).toBe(Sounds.right);
  });

  it.each([
    [['a', 'b'], praised, 3],
    [['b', 'a'], praised, 0],
    [['b', 'b'], TRY_AGAIN, 0],
  ])('handles simultaneous presses of %j one after another', (presses, notice, run) => {
    show('abc');
    press(...presses);
    expect(toast()).toHaveTextContent(notice);
    expect(totalCorrect.current).toBe(run);
  });

  it('accepts the right choice, even if only one of the two texts has a space before "?"', () => {
    show('', { answers: ['Is he here ?', 'He here is ?'], true_answer: 'Is he here?' });
    press('Is he here');
    expect(toast()).toHaveTextContent(praised);
  });

  it('praises without naming a structure if there is none', () => {
    show('ab', { word: undefined });
    press('a');
    expect(toast()).toHaveTextContent(PRAISE);
  });

  it("stops its sound and doesn't call onNext once it has unmounted", async () => {
    show('ab');
    press('a');
    await wait(150);
    screen.unmount();
    expect(mockStop).toHaveBeenCalled();
    await wait(3000);
    expect(onNext).not.toHaveBeenCalled();
  });
});

describe('the drill with several right sentences', () => {
  const show = (data?: SentencesChoiceData) =>
    render(
      <TabChooseAllSentenceStruct
        data={{ word_id: 7, answers: ['a', 'b', 'x'], true_answers: ['a', 'b'], ...data }}
        turnPlay={0}
        levelMissionUserId={44}
        onNext={onNext}
        totalCorrect={totalCorrect}
      />,
    );
  const tapOutside = () =>
    fireEvent.press(screen.getByTestId('outside-sentences', { includeHiddenElements: true }));

  it('saves the structure once when the last sentence is found, however many fingers press', async () => {
    GlobalVariable.deviceId = 'device';
    show();
    press('a', 'a');
    expect(mockDispatch).not.toHaveBeenCalled();
    press('b', 'b', 'x');
    tapOutside();
    expect(toast()).toHaveTextContent(PRAISE);
    expect(totalCorrect.current).toBe(3);
    await expectHandOverAfter(1500);
    expect(toast()).toBeNull();
    const data = {
      word_id: 7,
      level_mission_user_id: 44,
      device_id: 'device',
      turn_play: 1,
      type_learn: 'STRUCTURE',
    } as const;
    expect(mockDispatch.mock.calls).toEqual([[submitSpeakNewWord({ data })]]);
  });

  it('lets a wrong sentence be pressed repeatedly, and resets the streak only at the end', async () => {
    show();
    for (const _ of [1, 2]) {
      press('x');
      expect(toast()).toHaveTextContent(TRY_AGAIN);
      await wait(1500);
    }
    press('a');
    await wait(600);
    expect(screen.queryByRole('button', { name: /^a/ })).toBeNull();
    expect(totalCorrect.current).toBe(2);
    press('b');
    expect(totalCorrect.current).toBe(0);
  });

  it('counts only the right sentences that are shown, and each of them only once', async () => {
    show({ answers: ['a', 'a', 'b', 'x'], true_answers: ['a', 'b', 'b', 'missing'] });
    await wait(5000);
    expect(toast()).toHaveTextContent('Còn 2 đáp án!');
    press('a', 'b');
    await expectHandOverAfter(1500);
  });

  it('reminds the learner of the sentences still to find, once, five seconds after the last tap', async () => {
    show();
    await wait(3000);
    press('a');
    await wait(3000);
    tapOutside();
    expect(toast()).toHaveTextContent('Chọn tất cả đáp án đúng nhé');
    await wait(4950);
    expect(toast()).toBeNull();
    await wait(50);
    expect(toast()).toHaveTextContent('Còn 1 đáp án!');
    await wait(5500);
    expect(toast()).toBeNull();
  });
});

describe('the arranging drill', () => {
  const RIGHT = ['Please', 'remove', 'it'];

  async function show() {
    render(
      <TabArrangeStruct
        data={{ type: 'LEARN_ARRANGE_STRUCTURE_1', data: { answers: RIGHT } }}
        handleNext={onNext}
        totalCorrect={totalCorrect}
      />,
    );
    await wait(50);
  }

  async function build(words: string[]) {
    for (const word of words) {
      fireEvent(button(word), 'accessibilityAction');
      await wait(50);
    }
    await wait(150);
  }

  it('accepts a sentence that contains the word "remove", which is also the name of the remove key', async () => {
    await show();
    await build(RIGHT);
    expect(toast()).toHaveTextContent(PRAISE);
    await wait(1400);
    expect(onNext).not.toHaveBeenCalled();
    await wait(200);
    expect(onNext.mock.calls).toEqual([[]]);
    expect(totalCorrect.current).toBe(3);
  });

  it('lets the learner try again after a mistake, but resets the streak', async () => {
    await show();
    await build(['it', 'remove', 'Please']);
    expect(toast()).toHaveTextContent(TRY_AGAIN);
    await wait(2500);
    expect(onNext).not.toHaveBeenCalled();
    await build(RIGHT);
    await wait(1600);
    expect(onNext).toHaveBeenCalledTimes(1);
    expect(totalCorrect.current).toBe(0);
  });
});
