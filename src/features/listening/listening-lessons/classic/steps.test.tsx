/*
 * Tests the classic steps one at a time, outside a lesson, by their codes. The helpers draw a
 * step, press what the learner would press and fire the player's callbacks by hand, while fake
 * timers stand in for the pauses. The results are read from three shared places: the score
 * callback, the callback for the next step and the running streak. These are reset before each
 * test, so the tests don't depend on their order.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { PRAISE_TEXTS } from '#/components/steps/reactions';
import { pass, renderInHost } from '#/components/testing/render-in-host';
import { MediaPlayer } from '#/platform/playback/media-player';
import { updateStatusModalShow } from '#/store/flags';

import type { ListenStepType } from '../records';
import type { ListenStepProps } from '../step';
import { TabListenAndChooseTheWord } from './blanks';
import classicSteps from './steps';

// The returned object needs a stop function, because a caller may stop a sound it has started.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/media/global-audio');
// Keeps the real module and replaces only the focus hook, so a step counts as being on the screen
// in front.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/**
 * Adds a step that isn't in the classic map, so that the same helpers can draw it by its code.
 */
const steps = { ...classicSteps, NGHE_THUC_TE_7: TabListenAndChooseTheWord };
type Code = keyof typeof steps;

const onNext = jest.fn();
const onScore = jest.fn<void, [number]>();
/**
 * The steps write to this object themselves. It starts at 2 so that both outcomes can be told
 * apart: a right answer makes it 3, a wrong one 0.
 */
const totalCorrect = { current: 2 };

/**
 * One record that suits all kinds of steps. The question has two blanks, and where a single answer
 * is right, it is the first one, "teas".
 */
const DATA = {
  title: 'Nghe',
  question: 'Two _ and a _.',
  audio: 'a.mp3',
  answer_text_1: 'teas',
  answer_text_2: 'cake',
  answer_text_3: 'beer',
  answer_text_4: 'milk',
  answer_image_1: '1.png',
  answer_image_2: '2.png',
  answer_image_3: '3.png',
  answer_image_4: '4.png',
  tips: 'Nghe kỹ nhé',
};

/**
 * Kept apart from show so that a test can render the same step again with other props. The cast is
 * needed because the steps don't share one type of data.
 */
const draw = (code: Code, props: Partial<ListenStepProps> = {}) => {
  const Step = steps[code] as (step: ListenStepProps) => React.ReactNode;
  return (
    <Step
      data={DATA}
      type_learn={code as ListenStepType}
      onScore={onScore}
      onNext={onNext}
      isLast={false}
      totalCorrect={totalCorrect}
      isLoadingResultFinish={false}
      {...props}
    />
  );
};
const show = (code: Code, props?: Partial<ListenStepProps>) => renderInHost(draw(code, props));

/**
 * The last button with the given name. If a sheet is open, it comes after the step, so its button is found.
 */
const button = (name: string) => screen.getAllByRole('button', { name }).at(-1)!;
const press = (...names: string[]) => names.forEach((name) => fireEvent.press(button(name)));
const choose = (name: string) => fireEvent.press(screen.getByRole('radio', { name }));
const players = () => screen.UNSAFE_queryAllByType(MediaPlayer);
/**
 * Reads the props at each call, because a render replaces them and an older copy would hold
 * outdated callbacks.
 */
const sound = () => players()[0]!.props;
const isPlaying = () => !sound().paused;
/**
 * Nothing is really played in a test, so the end of the audio is reported through the player's own
 * callback.
 */
const hearOut = () => act(() => sound().onEnd?.());
/**
 * The praise may be any text of the list, so one match is enough.
 */
const praised = () => PRAISE_TEXTS.some((text) => screen.queryByText(text));
const scores = () => onScore.mock.calls.flat();

// Clearing the mocks forgets their calls but keeps their implementations, so playSound still
// returns something that can be stopped. The streak is a plain object, which Jest doesn't reset.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  totalCorrect.current = 2;
});
afterEach(() => jest.useRealTimers());

describe('a step with four answers', () => {
  // Each wrong answer costs 30 points: 100, 70, then 40. A single one is enough to drop the streak
  // to 0, and without one it grows from 2 to 3.
  it.each([
    { wrong: [], score: 100, run: 3 },
    { wrong: ['cake'], score: 70, run: 0 },
    { wrong: ['cake', 'beer'], score: 40, run: 0 },
  ])('earns $score after the wrong answers $wrong', ({ wrong, score, run }) => {
    show('NGHE_HIEU_2');
    hearOut();
    pass(0);
    press(...wrong);
    expect(scores()).toEqual([]);
    // Two fingers press at the same time.
    act(() => press('teas', 'teas'));
    expect(praised()).toBe(true);
    expect(scores()).toEqual([score]);
    expect(totalCorrect.current).toBe(run);
    // The step leaves later than 1300 ms and no later than 3300 ms after the right answer, and
    // only once although the answer was pressed twice.
    pass(1300);
    expect(onNext).not.toHaveBeenCalled();
    pass(2000);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('continues by itself when all tries are used up', () => {
    show('NGHE_HIEU_2', { isLast: true });
    hearOut();
    pass(0);
    // The third wrong answer ends the step with 0 points, not with the 10 that another deduction
    // of 30 would leave.
    press('cake', 'beer', 'milk');
    screen.getByText('Học lại sau nhé!');
    pass(0);
    expect([scores(), onNext.mock.calls.length]).toEqual([[0], 1]);
  });

  it('plays the audio as help after the first wrong answer, and waits for the learner after the last one', () => {
    show('SUMMARY_1');
    // No player exists until the first wrong answer brings the audio in as help.
    expect(players()).toEqual([]);
    press('cake');
    pass(1500);
    expect(isPlaying()).toBe(true);
    press('beer', 'milk');
    pass(5000);
    // Even the score is held back until the learner presses the button, so a long wait must leave
    // both callbacks untouched.
    expect([scores(), onNext.mock.calls.length]).toEqual([[], 0]);
    act(() => press('Hoàn thành', 'Hoàn thành'));
    pass(1000);
    expect([scores(), onNext.mock.calls.length]).toEqual([[0], 1]);
  });
});

describe('a step whose answers are locked until the audio has been heard', () => {
  /**
   * Presses an answer. Returns whether it was unlocked. If so, the answer shows its verdict, or the button
   * to check it appears.
   */
  function canBeChosen() {
    // Picture answers are named by their number, such as "Hình 1", and the others by their text.
    // The first match is enough to find out whether the step is locked.
    const [answer] = screen.getAllByRole(/button|radio/, { name: /^(Hình 1|cake)$/ });
    fireEvent.press(answer!);
    pass(150);
    // A step that judges at once adds ": đúng" or ": sai" to the answer's name. A step with a
    // separate check only shows its check button.
    return !!screen.queryByRole('button', { name: /: (đúng|sai)$|^Kiểm tra$/ });
  }

  it.each<Code>(['NGHE_HIEU_1', 'NGHE_HIEU_2', 'NGHE_HIEU_8'])(
    'unlocks the answers of %s once the audio has turned out to be broken',
    (code) => {
      show(code);
      // A refused playback is not an error of the file: the audio could still be heard, so the
      // answers stay locked. Only the error further down opens them.
      act(() => sound().onPlaybackRefused?.());
      pass(1000);
      expect(canBeChosen()).toBe(false);
      fireEvent.press(button('Tua'));
      screen.getByText('Nghe hết đã bạn ơi');
      // The learner doesn't have to wait for a file that can't be played.
      act(() => sound().onError?.({ message: 'no such file' }));
      pass(500);
      expect(canBeChosen()).toBe(true);
    },
  );

  it('unlocks the answers at once if there is no audio', () => {
    // The copy overwrites the audio with undefined, because leaving it out would keep the one from
    // DATA.
    show('NGHE_HIEU_2', { data: { ...DATA, audio: undefined } });
    pass(0);
    expect(canBeChosen()).toBe(true);
  });
});

describe('a step with four sentences to put in order', () => {
  const texts = ['teas', 'cake', 'beer', 'milk'];
  const rows = () => screen.getAllByRole('button', { name: /^(teas|cake|beer|milk)/ });
  /** Moves the rows up with their accessibility action, one place at a time. */
  function sort(wanted: readonly string[]) {
    // Fills the places from the top, so a row that is already placed isn't passed by a later one.
    // From teas, cake, beer, milk to the reverse, milk moves up three places, beer two and cake
    // one. A text that isn't found has the index -1, which ends the loop at once.
    wanted.forEach((text, place) => {
      const shown = () => rows().findIndex((row) => within(row).queryByText(text));
      while (shown() > place) {
        fireEvent(screen.getByText(text), 'accessibilityAction', {
          nativeEvent: { actionName: 'up' },
        });
      }
    });
  }

  // One wrong check costs 40 points here, unlike the 30 for a wrong answer in a step with four
  // answers.
  it.each([
    { wrongChecks: 0, score: 100 },
    { wrongChecks: 1, score: 60 },
  ])('earns $score after $wrongChecks wrong checks', ({ wrongChecks, score }) => {
    show('NGHE_HIEU_3');
    pass(1000);
    if (wrongChecks) {
      sort(texts.toReversed());
      press('Kiểm tra', 'Làm lại');
    }
    sort(texts);
    press('Kiểm tra');
    // The check alone reports nothing; the score is sent when the learner moves on.
    expect(scores()).toEqual([]);
    press('Câu tiếp theo');
    pass(0);
    expect([scores(), onNext.mock.calls.length]).toEqual([[score], 1]);
  });

  it('reveals the right order after the second wrong check', () => {
    show('NGHE_HIEU_3');
    pass(1000);
    sort(texts.toReversed());
    // The order isn't touched between the two checks, so the same wrong order is checked twice.
    press('Kiểm tra', 'Làm lại', 'Kiểm tra');
    expect(rows()[0]).toHaveAccessibleName('milk: sai');
    // The rows are first marked wrong where they stand and are put in the right order only after a
    // pause.
    pass(1500);
    expect(rows().map((row) => row.props.accessibilityLabel)).toEqual(
      texts.map((text) => `${text}: đúng`),
    );
    press('Câu tiếp theo');
    expect([scores(), totalCorrect.current]).toEqual([[0], 0]);
  });
});

describe('a sentence with blanks', () => {
  // Both blanks take the same word, so the bank has to offer it twice.
  const right = { question: 'Two _, two _.', answer_text_1: 'teas', answer_text_2: 'teas' };
  // The second answer ends in a space, yet the word "teas" must still count as right for it.
  const heard = { question: right.question, video: 'a.mp4', answers: ['teas', 'teas '] };
  // A used word is disabled in the bank. Asking only for enabled buttons therefore makes a second
  // "teas" press the other copy instead of the same one again.
  const fill = (...words: string[]) =>
    words.forEach((name) =>
      fireEvent.press(screen.getAllByRole('button', { name, disabled: false }).at(-1)!),
    );

  it('accepts a word twice if the word bank contains it twice', () => {
    show('NGHE_HIEU_4', { data: { ...right, answer_text_3: 'cakes' } });
    fill('teas');
    expect(screen.getAllByRole('button', { name: 'teas', disabled: true })).toHaveLength(1);
    fill('cakes');
    press('Kiểm tra');
    screen.getByText('Chưa đúng rồi, thử lại nha');
    // The wrong word is taken back, the right one stays.
    press('cakes: sai');
    // With one blank empty again, there is nothing complete to check.
    expect(button('Kiểm tra')).toBeDisabled();
    fill('teas');
    press('Kiểm tra');
    // This step reports its score at the check itself, before the learner leaves. The pause that
    // follows shows that it doesn't move on alone after a second try.
    expect(scores()).toEqual([70]);
    pass(5000);
    expect(onNext).not.toHaveBeenCalled();
    act(() => press('Tiếp tục', 'Tiếp tục'));
    pass(0);
    expect([scores(), totalCorrect.current, onNext.mock.calls.length]).toEqual([[70], 0, 1]);
  });

  // Both ways out start 1900 ms after the check, when the step is still open. The button is
  // pressed twice and followed by 5000 ms, so neither the second press nor a timer left running
  // may save the result again.
  it.each([
    ['when the button is pressed', () => act(() => press('Câu tiếp theo', 'Câu tiếp theo'))],
    ['by itself', () => pass(2000)],
  ])('ends %s after a right answer, and only then saves the result', (_, leave) => {
    show('NGHE_THUC_TE_7', { data: heard });
    fill('teas', 'teas');
    press('Kiểm tra');
    pass(1900);
    expect(scores()).toEqual([]);
    leave();
    pass(5000);
    expect([scores(), onNext.mock.calls.length]).toEqual([[100], 1]);
  });

  it('can be played again whenever nothing is playing', () => {
    show('NGHE_THUC_TE_7', { data: heard });
    // Before playback starts the button is enabled, during playback it is disabled, and after an
    // error it must work again, or the learner would be stuck without sound.
    expect(button('Nghe lại')).toBeEnabled();
    pass(2000);
    expect(isPlaying()).toBe(true);
    expect(button('Nghe lại')).toBeDisabled();
    act(() => sound().onError?.({ message: 'broken' }));
    press('Nghe lại');
    expect(isPlaying()).toBe(true);
  });
});

describe('a step with two answers', () => {
  const check = (answer: string) => {
    choose(answer);
    press('Kiểm tra');
  };

  // The score is reported at the check, but the streak still reads 2 then. It drops to 0 only when
  // the learner moves on.
  it.each<[Code, string, string]>([
    ['NGHE_HIEU_5', 'Học lại sau nhé', 'Tiếp tục'],
    ['NGHE_HIEU_7', 'Chưa đúng rồi', 'Câu tiếp theo'],
  ])(
    'lets the learner answer %s without listening first, but check only once',
    (code, toast, onward) => {
      show(code);
      check('cake');
      screen.getByText(toast);
      expect([scores(), totalCorrect.current]).toEqual([[0], 2]);
      press(onward);
      pass(0);
      expect([scores(), totalCorrect.current, onNext.mock.calls.length]).toEqual([[0], 0, 1]);
    },
  );

  // The two waits add up to exactly the given delay: one millisecond earlier the title must be
  // missing, and at the full time it must be there.
  it.each<[Code, number, string, string]>([
    ['NGHE_HIEU_6', 1000, 'Chú ý cụm từ in đậm', 'Tiếp tục'],
    ['NGHE_HIEU_8', 700, 'Mẹo nghe hiểu', 'Câu tiếp theo'],
    ['SUMMARY_2', 700, 'Giải thích', 'Hoàn thành'],
  ])('explains the answer of %s after %i ms', (code, after, title, onward) => {
    show(code);
    hearOut();
    check('teas');
    expect([praised(), scores()]).toEqual([true, [100]]);
    pass(after - 1);
    expect(screen.queryByRole('header', { name: title })).toBeNull();
    pass(1);
    screen.getByRole('header', { name: title });
    press(onward);
    pass(0);
    expect([totalCorrect.current, onNext.mock.calls.length]).toEqual([3, 1]);
    // The last step of a lesson stays on screen, so the button must not come back.
    expect(screen.queryByRole('button', { name: 'Kiểm tra' })).toBeNull();
  });

  it('shows that the result is loading when the last explanation is opened again', () => {
    const { rerender } = show('SUMMARY_2', { isLast: true });
    hearOut();
    check('teas');
    // The first press opens the explanation without waiting for its delay. The second one finds
    // the button of the open sheet, which comes last, and so continues.
    press('Hoàn thành');
    within(screen.getByTestId('bottom-sheet')).getByText('Nghe kỹ nhé');
    press('Hoàn thành');
    pass(1000);
    expect(screen.queryByRole('header', { name: 'Giải thích' })).toBeNull();
    // The parent now reports that the result is loading. The sheet can be opened once more, but
    // its button is busy and the step doesn't continue a second time.
    rerender(draw('SUMMARY_2', { isLast: true, isLoadingResultFinish: true }));
    press('Hoàn thành');
    expect(button('Hoàn thành')).toBeBusy();
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});

// The question to the learner appears 100 ms before the given time and stays for 5000 ms, so a
// start that was already scheduled must be held back too. The extra answers and the video are
// there for the last code.
it.each<[Code, number]>([
  ['NGHE_HIEU_2', 1500],
  ['NGHE_HIEU_5', 700],
  ['NGHE_THUC_TE_7', 2000],
])('keeps %s silent while the learner is asked whether to stop', (code, playsAfter) => {
  const { store } = show(code, { data: { ...DATA, answers: ['teas', 'cake'], video: 'a.mp4' } });
  const ask = (isModalShow: boolean) =>
    act(() => void store.dispatch(updateStatusModalShow({ data: { isModalShow } })));
  pass(playsAfter - 100);
  ask(true);
  pass(5000);
  expect(isPlaying()).toBe(false);
});
