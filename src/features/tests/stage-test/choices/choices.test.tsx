/*
 * Tests the choice questions through their screens: `open` renders the component for a sample,
 * `press` acts as the learner, and `next` returns what was saved. `lookBack` then feeds that saved
 * answer into a new rendering with `isShowResult`, so that saving and showing are tested together.
 * The samples are shared by the tests and frozen before use. The last group drives the recording
 * by calling the callbacks of the `MediaPlayer` element, as no real playback reports its end or
 * failure here.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { renderInHost } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { MediaPlayer } from '#/platform/playback/media-player';

import type { ChoiceQuestion } from '../records';
import type { StageTestAnswer } from '../requests';
import { dealPictures, PICTURES } from './answers';
import type { ChoiceProps } from './ChoiceStep';
import { choiceQuestions } from './questions';
import { samples, type ChoiceCode } from './samples';

// Only `useIsFocused` is replaced, so the rest of the navigation library stays real. The questions
// count as focused without a navigator.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
// Replaced by an automatic mock, so that the tests can count the calls of `showError`.
jest.mock('#/components/toasts/toast-facade');

// Forgets earlier calls. Otherwise `toHaveBeenCalledTimes(1)` would also count the errors of the
// tests before.
beforeEach(() => jest.clearAllMocks());

type Sample = (typeof samples)[number];

/** A sample question that is frozen, so that a component which changes its record in place fails. */
function sampleOf(code: ChoiceCode): Sample {
  const question = samples.find(({ subtype }) => subtype === code)!;
  // `Object.freeze` is shallow, so the answers, their list and the question each have to be
  // frozen.
  question.answers!.forEach((answer) => Object.freeze(answer));
  Object.freeze(question.answers);
  return Object.freeze(question);
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const labels = () =>
  screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel as string);
/**
 * Only labels that end in ": đúng" or ": sai" carry a verdict. During the test there are none.
 */
const verdicts = () => labels().filter((label) => /: (đúng|sai)$/.test(label));

function open(data: Sample, isShowResult = false) {
  const saveData = jest.fn<Promise<boolean>, [StageTestAnswer<ChoiceQuestion>]>();
  const Question = choiceQuestions[data.subtype] as ComponentType<ChoiceProps>;
  const step = { data, isShowResult, saveData, onNextQuestion() {}, onBackQuestion() {} };
  renderInHost(<Question {...step} />);
  return {
    /**
     * Presses the button to continue, and returns the saved answer as the server would later send it back.
     */
    next() {
      press('Câu tiếp theo');
      // Without a save there is no last call, and `next` returns undefined. The tests use this to
      // check that the learner can't continue yet. It works only before the first save, since
      // later an old call would be found.
      const [answer] = saveData.mock.lastCall ?? [];
      // The copy through JSON has new objects, so a component that looks back can't rely on
      // identity with the samples.
      return answer && (JSON.parse(JSON.stringify(answer)) as StageTestAnswer<Sample>);
    },
  };
}

/** Opens the answered question again to look back, and returns the verdicts that it shows. */
function lookBack(answer?: StageTestAnswer<Sample>) {
  screen.unmount();
  open(answer!.data, true);
  return verdicts();
}

/**
 * Leaves out the two types with their own tests below: three right answers, and pictures that are
 * labelled by number.
 */
const texts = samples
  .map(({ subtype }) => subtype)
  .filter((code) => !/(multiple|image)$/.test(code));

it.each(texts)(
  'lets the learner change their choice in %s, and shows the verdict only when they look back',
  (code) => {
    const data = sampleOf(code);
    // The samples list the right answer first, so the second one is wrong.
    const [right, wrong] = data.answers!.map(({ answer }) => answer) as [string, string];
    const question = open(data);
    // The order on the screen, read before any choice. The saved answers must have the same order.
    const shown = labels().filter((label) => data.answers!.some(({ answer }) => answer === label));
    expect(question.next()).toBeUndefined();

    // The second press replaces the first choice, so the wrong answer is the one that is saved.
    press(right);
    press(wrong);
    expect(verdicts()).toEqual([]);
    const saved = question.next();
    expect(saved).toMatchObject({ score: 0, data: { content_status: 'Sai' } });
    expect(saved?.data.answers?.map(({ answer }) => answer)).toEqual(shown);

    // `onNextQuestion` does nothing here, so the question is still open and the choice can be
    // changed after a save.
    press(right);
    expect(question.next()).toMatchObject({ score: 1, data: { content_status: 'Đúng' } });
    // Looks back at the first save, the wrong one. It shows two verdicts, for the right answer and
    // for the chosen one, sorted because their order on the screen can vary.
    expect(lookBack(saved).sort()).toEqual([`${right}: đúng`, `${wrong}: sai`].sort());
  },
);

describe('a question with three right answers', () => {
  it.each([
    ['gives a point for three right ones', ['bread', 'rice', 'soup'], 1],
    ['gives no point if one is wrong', ['bread', 'chair', 'soup'], 0],
    [
      'lets the learner deselect an answer, and ignores a fourth one',
      ['chair', 'chair', 'bread', 'rice', 'soup', 'window'],
      1,
    ],
  ])('%s', (_, pressed, score) => {
    const question = open(sampleOf('make_sentence_choose_multiple'));
    // Two presses never make three chosen answers, so continuing must save nothing. In the last
    // case they select "chair" and deselect it again.
    pressed.slice(0, 2).forEach(press);
    expect(question.next()).toBeUndefined();
    pressed.slice(2).forEach(press);
    const saved = question.next();
    expect(saved?.score).toBe(score);
    // The saved answers keep the order of the sample, not that of the screen. An answer counts as
    // selected if it was pressed exactly once: "chair" was pressed twice in the last case, and
    // "window" came when three were already chosen.
    expect(saved?.data.answers?.map(({ answer, is_selected }) => [answer, is_selected])).toEqual(
      ['bread', 'rice', 'soup', 'chair', 'window'].map((answer) => [
        answer,
        pressed.filter((other) => other === answer).length === 1 && answer !== 'window',
      ]),
    );
    // The right answers and the chosen ones get a verdict. With "chair" instead of "rice", that
    // makes four: three right ones and the wrong choice.
    expect(lookBack(saved)).toHaveLength(score ? 3 : 4);
  });
});

describe('a question with pictures', () => {
  const { answers } = sampleOf('make_sentence_choose_image');

  it('shows the verdict only when the learner looks back', () => {
    // With this random number, the right picture is the first one. When the learner looks back, the wrong
    // picture that they chose comes before it.
    jest.spyOn(Math, 'random').mockReturnValue(0.999);
    const question = open(sampleOf('make_sentence_choose_image'));
    press('Hình 1');
    press('Hình 2');
    expect(verdicts()).toEqual([]);
    const saved = question.next();
    expect(saved).toMatchObject({ score: 0, data: { content_status: 'Sai' } });
    expect(lookBack(saved)).toEqual(['Hình 1: sai', 'Hình 2: đúng']);
    // `clearAllMocks` would keep the fixed random number, but the deals in the next test have to
    // differ.
    jest.restoreAllMocks();
  });

  it.each([false, true])(
    'always shows a right picture, and also the chosen one when the learner looks back (`isShowResult`: %p)',
    (isShowResult) => {
      // Reversed, the right picture is the last of six and the chosen one is the fifth. Neither is
      // among the first four, so both are shown only if the deal moves them there. The copy is
      // needed because `reverse` would change the frozen list.
      const saved = [...answers!].reverse().map((item) => ({
        ...item,
        is_selected: item === answers![1],
      }));
      // A single shuffle could bring the right picture to the front by chance, so the deal is
      // repeated.
      for (let deal = 0; deal < 50; deal++) {
        const dealt = dealPictures(saved, isShowResult);
        const shown = dealt.slice(0, PICTURES);
        // No picture may get lost, because the ones that aren't shown are saved too.
        expect(new Set(dealt)).toEqual(new Set(saved));
        expect(shown.some((item) => item.is_correct)).toBe(true);
        if (isShowResult) expect(shown.some((item) => item.is_selected)).toBe(true);
      }
    },
  );
});

// Each row has the label of the play button and the number of plays that the rules in
// `choiceQuestions` allow. The first two types count a play at the press, the last one at its end.
describe.each<[ChoiceCode, string, number]>([
  ['speaking_advance', 'Nghe câu hỏi', 3],
  ['listening_5', 'Nghe câu hỏi', 2],
  ['listening_7', 'Phát', 2],
])('the recording of %s', (code, play, most) => {
  // Looks the element up at each call, since its props change with every play.
  const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
  const isPlaying = () => !player().paused;

  it('can be played only a few times, and a failed play doesn’t count', () => {
    open(sampleOf(code));
    press(play);
    // The failed play must be taken back, or the loop below would run out of plays one round
    // early.
    act(() => player().onError?.({ message: 'not found' }));
    expect(showError).toHaveBeenCalledTimes(1);

    for (let heard = 0; heard < most; heard++) {
      press(play);
      expect(isPlaying()).toBe(true);
      act(() => player().onEnd?.());
    }
    // One press more than allowed must not start the recording. `getByText` throws if the notice
    // is missing, so it is a check as well.
    press(play);
    expect(isPlaying()).toBe(false);
    screen.getByText('Số lần nghe lại đã hết');
  });

  it('can be interrupted, and an interrupted play doesn’t count', () => {
    open(sampleOf(code));
    // Runs one time more than `most`, for example four times for three plays. If interrupted plays
    // counted, the last round couldn't start.
    for (let times = 0; times <= most; times++) {
      press(play);
      expect(isPlaying()).toBe(true);
      act(() => player().onPlaybackRefused?.());
      expect(isPlaying()).toBe(false);
    }
  });

  it('causes an error message if it is missing, but the question can still be answered', () => {
    // The spread makes a new object, so the frozen sample keeps its recording.
    const question = open({ ...sampleOf(code), audio: null });
    press(play);
    expect(showError).toHaveBeenCalledTimes(1);
    // The last answer of the shared sentences, which is a wrong one, hence the score of 0.
    press('No, thanks.');
    expect(question.next()).toMatchObject({ score: 0 });
  });
});
