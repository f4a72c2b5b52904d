import { act, fireEvent, screen } from '@testing-library/react-native';

import { pass, renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import { CommonColors } from '#/theme/colors';

import { saveResultPracticeWord } from '../../requests';
import { SpeakComponent, type SpeakComponentProps } from '../speak/SpeakComponent';
import { VocabularyReview, type VocabularyReviewProps } from './VocabularyReview';

jest.mock('#/platform/playback/sound', () => ({ playSound: () => ({ stop() {} }) }));
jest.mock('../speak/SpeakComponent', () => ({ SpeakComponent: () => null }));
jest.mock('../../requests', () => ({
  saveResultPracticeWord: jest.fn(() => ({ type: 'SAVED' })),
}));
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const onNext = jest.fn();
const totalCorrect = { current: 0 };

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  totalCorrect.current = 4;
});
afterEach(() => jest.useRealTimers());

const DATA = {
  word_id: 12,
  word: 'tea',
  sentence: 'I drink ___.',
  video: 'https://media.test/tea.mp4',
  word_en1: 'Tea',
  word_en2: 'rice',
  word_en3: 'bread',
  word_en4: 'fish',
};

const review = (props: VocabularyReviewProps) => (
  <VocabularyReview data={{ data: DATA }} {...{ onNext, totalCorrect }} {...props} />
);
const SPOKEN = { isTyping: false, isChooseFull: true };
const TAPPED = { isTyping: true, isChooseFull: true };

const button = (name: string) => screen.getByRole('button', { name });
const choose = (...names: string[]) => names.forEach((name) => fireEvent.press(button(name)));
const speaker = () => screen.UNSAFE_getByType(SpeakComponent).props as SpeakComponentProps;
const say = (isRight: boolean) => act(() => speaker().onSpeakFinish(isRight));
const record = (isOn: boolean) => act(() => speaker().onStartRecord?.(isOn));
const reads = (sentence: string) =>
  expect(screen.getByText(/^I drink/)).toHaveTextContent(sentence);
const saved = () => jest.mocked(saveResultPracticeWord).mock.calls.map(([sent]) => sent?.data);

describe('choosing the word', () => {
  it("fills the gap in green, even if the card's letter case differs, and saves the result", () => {
    renderInHost(review({ isPractice: true, turnPlay: 7, type: 'WORD' }));
    expect(screen.UNSAFE_queryByType(MediaPlayer)).toBeNull();
    act(() => choose('Tea', 'rice'));
    expect(screen.getByText('tea')).toHaveStyle({ color: CommonColors.green });
    expect(totalCorrect.current).toBe(5);
    expect(saved()).toEqual([
      {
        word_id: 12,
        score: 0,
        level_mission_user_id: 1,
        turn_play: 7,
        type_learn: 'WORD',
        is_correct_answer: true,
      },
    ]);
    pass(2349);
    expect(onNext).not.toHaveBeenCalled();
    pass(1);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('ends a practice after one wrong choice, and reveals the right card', () => {
    renderInHost(review({ isPractice: true }));
    choose('rice');
    reads('I drink rice.');
    expect(saved()).toMatchObject([{ is_correct_answer: false }]);
    pass(2350);
    expect(button('Tea: đúng')).toBeOnTheScreen();
    expect(totalCorrect.current).toBe(0);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('allows three tries with `isChooseFull`, and then fills in the right word', () => {
    renderInHost(review(TAPPED));
    choose('rice', 'bread');
    pass(5000);
    reads('I drink ___.');
    expect(onNext).not.toHaveBeenCalled();
    choose('fish');
    pass(1500);
    reads('I drink tea.');
    pass(850);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it.each([{ isPractice: true, isSubmit: false }, {}])('saves nothing with %j', (props) => {
    renderInHost(review(props));
    choose('Tea');
    expect(saved()).toEqual([]);
  });
});

describe('saying the word', () => {
  it('delays a verdict until the previous mistake has been cleared from the gap', () => {
    renderInHost(review(SPOKEN));
    say(false);
    expect(screen.getByText('___')).toHaveStyle({ color: CommonColors.red3 });
    pass(1500);
    say(true);
    reads('I drink ___.');
    pass(500);
    reads('I drink tea.');
    expect(totalCorrect.current).toBe(0);
    pass(2350);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it.each([
    [true, 1],
    [false, 0],
  ])(
    'with isChooseFull %s, ends the step %i times after three wrong tries',
    (isChooseFull, times) => {
      renderInHost(review({ isTyping: false, isChooseFull }));
      for (let turn = 0; turn < 3; turn += 1) {
        say(false);
        pass(2350);
      }
      expect(onNext).toHaveBeenCalledTimes(times);
    },
  );

  it('changes nothing once the exercise is over', () => {
    renderInHost(review({ ...SPOKEN, isPractice: true }));
    say(true);
    say(false);
    reads('I drink tea.');
    expect(totalCorrect.current).toBe(5);
    expect(saved()).toHaveLength(1);
  });

  it('blocks the video during a recording, and unblocks it even if no verdict follows', () => {
    renderInHost(review(SPOKEN));
    record(true);
    expect(button('Phát video')).toBeDisabled();
    record(false);
    expect(button('Phát video')).toBeEnabled();
  });
});

describe('a change of the answer mode', () => {
  it('unblocks the video after interrupting a recording', () => {
    const { rerender } = renderInHost(review(SPOKEN));
    record(true);
    rerender(review(TAPPED));
    expect(button('Phát video')).toBeEnabled();
    rerender(review(SPOKEN));
    record(true);
    expect(button('Phát video')).toBeDisabled();
  });

  it('keeps the count of wrong tries, and shows the options of the other form', () => {
    const { rerender } = renderInHost(review(SPOKEN));
    say(false);
    rerender(review({ ...TAPPED, data: { data: { ...DATA, word_en2: 'soup' } } }));
    choose('soup', 'bread');
    pass(2350);
    expect(button('Tea: đúng')).toBeOnTheScreen();
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('leaves an answered exercise as it is', () => {
    const { rerender } = renderInHost(review(TAPPED));
    choose('Tea');
    rerender(review({ ...SPOKEN, data: { data: { ...DATA, sentence: 'I drink hot ___.' } } }));
    reads('I drink tea.');
    expect(screen.UNSAFE_queryByType(SpeakComponent)).toBeNull();
    pass(2350);
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});
