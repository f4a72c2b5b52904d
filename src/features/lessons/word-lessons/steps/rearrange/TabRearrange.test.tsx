import { act, fireEvent, screen } from '@testing-library/react-native';

import { Sounds } from '#/assets/sounds';
import { pass } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import { trackingError } from '#/services/tracking';

import { say, showStep, sounds } from '../letters/show-step';
import { TabRearrange, type TabRearrangeProps } from './TabRearrange';

jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop: jest.fn() })) }));
jest.mock('../speak/SpeakComponent', () => ({ SpeakComponent: () => null }));
jest.mock('#/services/tracking');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.useFakeTimers();
beforeEach(() => jest.clearAllMocks());

const WORD = { word_id: 3, word: 'music', sentence: 'I love _____.', answers: ['mu', 'si', 'c'] };
const PHRASE = { word: 'get up', sentence: 'I _ _ early.', answers: ['get', 'up'] };

function show(props: TabRearrangeProps = {}) {
  const onNext = jest.fn();
  const counters = { numberCorrect: { current: 1 }, totalCorrect: { current: 4 } };
  const step = (isTyping?: boolean) => (
    <TabRearrange data={WORD} {...props} {...counters} isTyping={isTyping} onNext={onNext} />
  );
  const shown = showStep(step(props.isTyping));
  return {
    ...shown,
    onNext,
    counts: () => [counters.numberCorrect.current, counters.totalCorrect.current],
    setTyping: (isTyping: boolean) => shown.rerender(step(isTyping)),
  };
}

const piece = (name: string) => screen.getByRole('button', { name });
const press = (...names: string[]) => names.forEach((name) => fireEvent.press(piece(name)));
const [RIGHT, WRONG] = [
  ['mu', 'si', 'c'],
  ['c', 'si', 'mu'],
];

test.each([
  { tries: [RIGHT], counts: [2, 5], isKnown: true },
  { tries: [WRONG, RIGHT], counts: [1, 0], isKnown: false },
  { tries: [WRONG, WRONG, WRONG], counts: [1, 0], isKnown: false },
])(
  'only a word that is right at the first try is counted and saved as known (tries: $tries.length, counters: $counts)',
  ({ tries, counts, isKnown }) => {
    const step = show({ isPractice: true, type: 'WORD', levelMissionId: 9 });
    for (const pieces of tries) {
      press(...pieces);
      pass(2299);
      expect(piece('mu')).toBeDisabled();
      pass(1);
    }
    expect(screen.getByText('I love music.')).toBeOnTheScreen();
    expect(step.counts()).toEqual(counts);
    expect(step.saves()).toMatchObject([
      { word_id: 3, level_mission_user_id: 9, is_correct_answer: isKnown },
    ]);

    pass(49);
    expect(step.onNext).not.toHaveBeenCalled();
    pass(1);
    expect(step.onNext).toHaveBeenCalledTimes(1);
  },
);

test('equal pieces are used separately, an empty piece is a space, and the last piece can be taken back', () => {
  show({ data: { word: 'no no', sentence: '_____!', answers: ['no', '', 'no'] } });
  const twins = () => screen.getAllByRole('button', { name: 'no' });
  expect(piece('Xoá')).toBeDisabled();
  fireEvent.press(twins()[0]!);
  fireEvent.press(twins()[1]!);
  press('Xoá');
  expect(screen.getByText('no___!')).toBeOnTheScreen();
  expect(twins()[0]).toBeDisabled();

  press('Dấu cách');
  fireEvent.press(twins()[1]!);
  expect(sounds()).toEqual([Sounds.right]);
});

test('presses before the next render neither use a piece twice nor add one to a complete answer', () => {
  const { counts } = show({ data: { ...WORD, answers: [...WORD.answers, 'zz'] } });
  act(() => press('mu', 'mu', 'si', 'c', 'zz'));
  expect(counts()).toEqual([2, 5]);
});

test.each([
  ['music\u00a0', ['mu ', 'si', ' c']],
  ['don’t  go', ["don't ", 'go']],
  ['thank\u00a0you', ['thank', '', 'you ']],
])('the pieces of %j can be arranged, however the course writes them: %j', (word, answers) => {
  const { counts } = show({ data: { ...WORD, word, answers } });
  press(...answers.map((text) => text.trim() || 'Dấu cách'));
  expect(counts()).toEqual([2, 5]);
});

test.each([
  ['make yourself at home', ['make', 'yourself', 'at\u00a0home']],
  ['make yourself at\u00a0home', ['make', 'yourself', 'at home']],
  ['make yourself at home', ['make', 'yourself', 'at', 'home']],
  ['how are you ?', ['how', 'are', 'you?']],
  ['how are you?', ['how', 'are', 'you', '?']],
  ['hey! how are you?', ['hey!', 'how', 'are', 'you', '?']],
])('the phrase %j can be built from %j, and stays in its sentence', (word, answers) => {
  const { counts } = show({ data: { word, answers, sentence: 'Oh, _ _ _' }, type: 'PHRASE' });
  press(...answers.map((text) => text.replace('\u00a0', ' ')));
  expect(counts()).toEqual([2, 5]);
  expect(screen.getByText('Oh,')).toBeOnTheScreen();
});

test('two words are too many for the last box, even if the first one is right', () => {
  show({ data: { ...PHRASE, answers: ['get', 'up', 'up late'] }, type: 'PHRASE' });
  press('get', 'up late');
  expect(sounds()).toEqual([Sounds.wrong]);
});

describe.each([
  ['a word', { data: WORD }],
  ['a phrase', { data: PHRASE, type: 'PHRASE' as const }],
  [
    'a phrase without a sentence',
    { data: { ...PHRASE, sentence: undefined }, type: 'hoc_cum' as const },
  ],
])('%s', (_, props) => {
  const { answers } = props.data;

  test('a verdict that arrives while a wrong try is still shown counts as the next try', () => {
    const { onNext } = show({ ...props, isTyping: false });
    say(false);
    pass(1000);
    say(true);
    expect(sounds()).toEqual([Sounds.wrong]);
    pass(1300);
    expect(sounds()).toEqual([Sounds.wrong, Sounds.right]);
    say(false);
    pass(2350);
    expect(sounds()).toHaveLength(2);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  test('a change of the answer mode drops an unfinished try, but not one that has been judged', () => {
    const { setTyping, onNext } = show(props);
    press(answers[1]!);
    setTyping(false);
    setTyping(true);
    press(...answers.slice(0, -1));
    expect(sounds()).toEqual([]);

    setTyping(false);
    say(false);
    setTyping(true);
    pass(2300);
    press(...answers);
    setTyping(false);
    expect(sounds()).toEqual([Sounds.wrong, Sounds.right]);
    expect(screen.queryByText(/_/)).toBeNull();
    expect(piece('Xoá')).toBeDisabled();
    pass(2350);
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});

test.each(['I _____ early.', 'I _ early.', 'Early!'])(
  'with the sentence "%s", a phrase of two words gets two boxes',
  (sentence) => {
    show({ data: { ...PHRASE, sentence }, type: 'PHRASE' });
    press('get', 'up');
    expect(sounds()).toEqual([Sounds.right]);
  },
);

test('a video that fails is reported and removed', () => {
  const video = 'https://media.test/music.mp4';
  show({ data: { ...WORD, video } });
  const player = screen.UNSAFE_getByType(MediaPlayer);
  expect(player.props.paused).toBe(false);
  act(() => player.props.onError({ message: 'broken' }));
  expect(trackingError).toHaveBeenCalledWith({ error_type: 'play_video_fail', link: video });
  expect(screen.queryByRole('button', { name: /video/ })).toBeNull();
});
