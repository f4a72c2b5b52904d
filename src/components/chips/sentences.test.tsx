import { act, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet, type TextStyle } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { renderInHost } from '#/components/testing/render-in-host';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { playSound } from '#/platform/playback/sound';
import { CommonColors } from '#/theme/colors';

import { CustomJointTextVocal } from './CustomJointTextVocal';
import { GlobalJointSentence, type JointSentenceHandle } from './GlobalJointSentence';
import { GlobalJointText } from './GlobalJointText';
import type { JointTextHandle } from './joint-text-handle';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: jest.fn() })) }));

const { TEXT, REMOVE } = BUTTON_JOINT_TYPE;
const AUDIO = 'https://example.com/musical.mp3';
const SENTENCE = 'This is a _______ masterpiece';
const report = jest.fn();

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const sounds = () => jest.mocked(playSound).mock.calls.map(([source]) => source);

const NAMES: Record<string, string> = {
  [CommonColors.green]: 'green',
  [CommonColors.red3]: 'red',
  [CommonColors.B_W]: 'faint',
  [CommonColors.jade_green2]: 'open',
  [CommonColors.theme1]: 'open',
};

/** The texts in the gaps, each with the name of its colour. */
const gaps = () =>
  screen
    .getAllByText(/.+/)
    .map(({ props }) => [(StyleSheet.flatten(props.style) as TextStyle).color, props.children])
    .filter(([color, text]) => text && NAMES[String(color)])
    .map(([color, text]) => `${NAMES[String(color)]} ${text}`);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

describe('a word built from letter groups', () => {
  const gap = createRef<JointTextHandle>();
  const fill = (...pieces: string[]) =>
    pieces.forEach((piece) => act(() => gap.current!.handleFill(piece, TEXT)));
  const takeBack = () => act(() => gap.current!.handleFill(undefined, REMOVE));
  const show = (maxWrongAnswer?: number) =>
    renderInHost(
      <GlobalJointText
        ref={gap}
        content={SENTENCE}
        right="musical"
        audio={AUDIO}
        maxWrongAnswer={maxWrongAnswer}
        handleAfterFill={report}
      />,
    );

  it("turns a right word green, and plays the word's recording", () => {
    show();
    expect(gaps()).toEqual(['faint _______']);
    fill('m', 'u', 'si');
    expect(gaps()).toEqual(['open musi', 'faint ___']);
    takeBack();
    expect(gaps()).toEqual(['open mu', 'faint _____']);
    expect(report).not.toHaveBeenCalled();
    fill('si', 'c', 'al');
    expect(gaps()).toEqual(['green musical']);
    expect(report.mock.calls).toEqual([[1, true]]);
    expect(sounds()).toEqual([Sounds.right, { uri: AUDIO }]);
  });

  it('gives a faint hint after a wrong try, until the next piece', () => {
    show();
    takeBack();
    expect(gaps()).toEqual(['faint _______']);
    fill('c', 'al', 'si', 'm', 'u');
    expect(gaps()).toEqual(['red calsimu']);
    wait(1999);
    expect(gaps()).toEqual(['red calsimu']);
    wait(1);
    expect(gaps()).toEqual(['faint musical']);
    takeBack();
    expect(gaps()).toEqual(['faint musical']);
    fill('m');
    expect(gaps()).toEqual(['open m', 'faint ______']);
    expect(report.mock.calls).toEqual([[1, false]]);
    expect(sounds()).toEqual([Sounds.wrong]);
  });

  it('shows the answer for good after the last try', () => {
    show(3);
    for (let attempt = 1; attempt < 3; attempt++) {
      fill('calsimu');
      wait(2000);
    }
    fill('calsimu');
    expect(sounds().at(-1)).toEqual({ uri: AUDIO });
    wait(999);
    expect(gaps()).toEqual(['red calsimu']);
    wait(1);
    expect(gaps()).toEqual(['green musical']);
    wait(5000);
    expect(gaps()).toEqual(['green musical']);
    expect(report).toHaveBeenCalledTimes(3);
  });

  it('leaves a fourth wrong answer for the learner to take back', () => {
    show();
    for (let attempt = 1; attempt < 4; attempt++) {
      fill('calsimu');
      wait(2000);
    }
    fill('calsi', 'mu');
    wait(5000);
    expect(gaps()).toEqual(['red calsimu']);
    takeBack();
    expect(gaps()).toEqual(['open calsi', 'faint al']);
  });

  it('counts a failed spoken answer as a try, and accepts a right one after it', () => {
    show();
    act(() => gap.current!.handleFillWrong(''));
    expect(gaps()).toEqual(['red _______']);
    wait(1500);
    act(() => gap.current!.handleFill('musical', 'LISTEN'));
    wait(5000);
    expect(gaps()).toEqual(['green musical']);
    expect(report.mock.calls).toEqual([
      [1, false],
      [2, true],
    ]);
  });

  it.each([
    [['thank', ' ', 'you'], 'green thank you'],
    [['thank', 'you', ' '], 'red thankyou '],
    [['_________'], 'red _________'],
  ])('judges %j, however the course spells "thank you"', (pieces, result) => {
    renderInHost(<GlobalJointText ref={gap} content="Oh, _!" right={'thank\u00a0you '} />);
    fill(...pieces);
    expect(gaps()).toEqual([result]);
  });

  it('gives the hint as the course spells the answer', () => {
    renderInHost(<GlobalJointText ref={gap} content="Oh, _!" right="wait… don’t " />);
    fill('_'.repeat(13));
    wait(2000);
    expect(gaps()).toEqual(['faint wait… don’t']);
  });

  it('starts the next sentence with an empty gap', () => {
    const { rerender } = show();
    fill('calsimu');
    rerender(<GlobalJointText ref={gap} content="Can you ____ me?" right="help" />);
    wait(5000);
    expect(gaps()).toEqual(['faint ____']);
  });
});

it('fills the blanks of a sentence in order and judges them together', () => {
  const blanks = createRef<JointSentenceHandle>();
  const fill = (word?: string) =>
    act(() => blanks.current!.handleFill(word, word === undefined ? REMOVE : TEXT));
  renderInHost(
    <GlobalJointSentence
      ref={blanks}
      content="But she's _ and she just wants to _ alone"
      rightSentence={'shy\u00a0 work'}
      handleAfterFill={report}
    />,
  );
  fill('work');
  fill('shy');
  expect(gaps()).toEqual(['red work', 'red shy']);
  wait(2000);
  expect(gaps()).toEqual(['faint shy', 'faint work']);
  fill('shy');
  expect(gaps()).toEqual(['open shy']);
  fill();
  fill();
  expect(gaps()).toEqual([]);
  fill('shy');
  fill('work');
  expect(gaps()).toEqual(['green shy', 'green work']);
  expect(report.mock.calls).toEqual([
    [1, false],
    [2, true],
  ]);
  expect(sounds()).toEqual([Sounds.wrong, Sounds.right]);
});

describe('a gap that takes whole words', () => {
  const gap = createRef<JointTextHandle>();
  const choose = (word: string) => act(() => gap.current!.handleFillPracticeWords(word));
  beforeEach(() => {
    renderInHost(
      <CustomJointTextVocal
        ref={gap}
        content={SENTENCE}
        right="musical"
        audio={AUDIO}
        handleAfterFill={report}
      />,
    );
  });

  it('clears two wrong words, and replaces the third with the right one', () => {
    for (const word of ['curious', 'nervous']) {
      choose(word);
      expect(gaps()).toEqual([`red ${word}`]);
      wait(2000);
      expect(gaps()).toEqual(['faint _______']);
    }
    choose('shy');
    wait(1499);
    expect(gaps()).toEqual(['red shy']);
    wait(1);
    expect(gaps()).toEqual(['green musical']);
    expect(report.mock.calls).toEqual([
      [1, false],
      [2, false],
      [3, false],
      [4, true],
    ]);
    expect(sounds()).toEqual([{ uri: AUDIO }]);
  });

  it('shows a second wrong word for as long as the first', () => {
    choose('curious');
    wait(1500);
    choose('nervous');
    wait(1999);
    expect(gaps()).toEqual(['red nervous']);
    wait(1);
    expect(gaps()).toEqual(['faint _______']);
  });

  it('keeps a right word that is put in before the wrong one has been cleared', () => {
    choose('curious');
    wait(1000);
    act(() => gap.current!.handleFill('musical', 'LISTEN'));
    wait(5000);
    expect(gaps()).toEqual(['green musical']);
  });
});
