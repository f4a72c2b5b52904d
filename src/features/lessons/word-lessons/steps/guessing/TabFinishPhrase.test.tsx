import { fireEvent, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { pass } from '#/components/testing/render-in-host';

import { endSound, line, say, showStep, sounds, type } from '../letters/show-step';
import { TabFinishPhrase, type TabFinishPhraseProps } from './TabFinishPhrase';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: jest.fn() })) }));
jest.mock('../speak/SpeakComponent', () => ({ SpeakComponent: () => null }));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

const data = {
  word_id: 7,
  word: 'café',
  question: 'We met at the ____ today.',
  sentence_vi: 'Hôm nay ta gặp nhau ở quán.',
  audio: 'https://media.test/cafe.mp3',
};

function show(props: TabFinishPhraseProps = {}) {
  const onNext = jest.fn();
  const step = (isTyping?: boolean) => (
    <TabFinishPhrase {...props} data={{ ...data }} isTyping={isTyping} onNext={onNext} />
  );
  const shown = showStep(step(props.isTyping));
  return { ...shown, onNext, setTyping: (isTyping: boolean) => shown.rerender(step(isTyping)) };
}

const button = () => screen.queryByRole('button', { name: 'Tiếp tục' });
const meaning = () => screen.queryByText(data.sentence_vi);

test('a practised word that the learner knew is saved once, when they continue', () => {
  const { saves, onNext } = show({ isPractice: true, turnPlay: 2, type: 'WORD' });
  type('cafe');
  expect(meaning()).toBeOnTheScreen();
  expect(button()).toBeNull();
  endSound();
  pass(10_000);
  expect(sounds()).toEqual([Sounds.right, { uri: data.audio }]);
  expect(saves()).toEqual([]);

  fireEvent.press(button()!);
  fireEvent.press(button()!);
  pass(349);
  expect(onNext).not.toHaveBeenCalled();
  pass(1);
  expect(onNext).toHaveBeenCalledTimes(1);
  expect(saves()).toEqual([
    {
      word_id: 7,
      score: 0,
      level_mission_user_id: 1,
      turn_play: 2,
      type_learn: 'WORD',
      is_correct_answer: true,
    },
  ]);
});

test('the translation appears after the second wrong try, and the word counts as not known', () => {
  const { saves } = show({ isPractice: true });
  type('cake');
  pass(2000);
  expect(meaning()).toBeNull();
  type('cave');
  expect(meaning()).toBeOnTheScreen();
  pass(2000);
  type('cafe');
  pass(1000);
  fireEvent.press(button()!);
  expect(saves()).toMatchObject([{ is_correct_answer: false }]);
});

test.each([
  ['said right', [true]],
  ['revealed', [false, false, false]],
])('after a word was %s, the learner can continue in both answer modes', (_, verdicts) => {
  const { setTyping, onNext, saves } = show({ isTyping: false });
  for (const isRight of verdicts) {
    expect(button()).toBeNull();
    say(isRight);
    pass(2000);
  }
  expect(button()).toBeOnTheScreen();
  pass(1);
  setTyping(true);
  expect(line()).toBe('café');
  fireEvent.press(button()!);
  pass(350);
  expect(onNext).toHaveBeenCalledTimes(1);
  expect(saves()).toEqual([]);
});

test('after typing the word, the learner can continue even if they change to speaking', () => {
  const { setTyping } = show();
  type('cafe');
  setTyping(false);
  expect(button()).toBeOnTheScreen();
});
