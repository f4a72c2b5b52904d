import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import {
  endRecording,
  failCheck,
  giveScore,
  record,
  startRecording,
} from '#/features/lessons/word-lessons/steps/speak/fake-speaker';
import type { IpaQuestion, IpaResultPayload } from '#/features/sounds/pronunciation/course';
import { MediaPlayer } from '#/platform/playback/media-player';
import { playSound } from '#/platform/playback/sound';

import type { SoundStep, SoundStepPlayers } from './step';
import steps from './steps';

jest.mock('react-redux', () => ({
  useDispatch: () => require('#/features/lessons/word-lessons/steps/speak/fake-speaker').dispatch,
  useStore: () => undefined,
}));
jest.mock('#/store/selectors', () => ({ useSelector: () => false }));
jest.mock('#/media/record-buttons/MicComponent', () => ({
  MicComponent: require('#/features/lessons/word-lessons/steps/speak/fake-speaker').MicComponent,
}));
jest.mock('#/media/microphone/check-permission');
const mockSize = jest.fn(async () => 50_000);
jest.mock('#/platform/microphone/microphone-files', () => ({ recordingSize: () => mockSize() }));
jest.mock('#/platform/files/form-file');
jest.mock('#/components/toasts/toast-facade');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('#/platform/playback/media-player');
jest.mock('#/platform/playback/sound');
jest.mock('#/services/tracking');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

/** The addresses of the recordings that are playing. */
const heard = new Set<string>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  heard.clear();
  jest.mocked(playSound).mockImplementation((source) => {
    const { uri = '' } = source as { uri?: string };
    if (uri) heard.add(uri);
    return { stop: () => void heard.delete(uri) };
  });
});

const question = (id: number, word: string): IpaQuestion => ({
  course_ipa_detail_id: id,
  audio_path: `${word}.mp3`,
  data: { word, content: word, check_ipa: '/θ/ ' },
});

interface Run {
  total?: number;
  longest?: number;
  isLastQuestion?: boolean;
  /** How long the learner has looked at the step, in milliseconds. */
  seenFor?: number;
}

function show(player: keyof SoundStepPlayers, data: SoundStep[], run: Run = {}) {
  const { total = 0, longest = 0, isLastQuestion = true, seenFor = 1000 } = run;
  const Step = steps[player];
  const totalCorrect = { current: total };
  const onNext = jest.fn();
  const handle = { handleSetDataFromOutside: jest.fn(), collapse() {}, handleClose() {} };
  const { unmount } = render(
    <Step
      data={data}
      turnPlay={3}
      idIpa={5}
      isLastQuestion={isLastQuestion}
      onSave={onSave}
      onNext={onNext}
      totalCorrect={totalCorrect}
      maxComboCorrect={longest}
      reportRef={{ current: handle }}
    />,
  );
  pass(seenFor);
  return { onNext, totalCorrect, handle, unmount };
}

/**
 * Records a take with this score for one sound. The scores of the word and of the whole take are high, and
 * must be ignored.
 */
async function say(score: number, sound = 'θ') {
  await record();
  giveScore({
    total_score: 0.99,
    audio_url: 'own.mp3',
    result: [
      { score: 1, letters: [{ letter: 'th', score, phones: [{ phone_ipa: sound, score }] }] },
    ],
  });
  pass(0);
}

const onSave = jest.fn<void, [IpaResultPayload]>();
const saves = () => onSave.mock.calls.flat();
const way = (name: string) => screen.queryByRole('button', { name });
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const shows = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();

describe('a word in the guide part of a lesson', () => {
  it('is judged only by the sound under study, and can be left after three weak takes', async () => {
    const step = show('Speak', [question(1, 'three')], { total: 2, longest: 3 });
    for (const [score, text] of [
      [0.74, 'Cố đạt 75 điểm nhé'],
      [0.34, 'Cố thêm tí nữa nha'],
      [0.1, 'Không ổn rồi'],
    ] as const) {
      expect(way('Hoàn thành')).toBeNull();
      await say(score);
      shows(text);
    }
    expect(saves()).toEqual([
      {
        score: 10,
        course_ipa_detail_id: 1,
        course_ipa_id: 5,
        turn_play: 3,
        type_learn: 'HOC_PHAT_AM',
        is_last_question: true,
        consecutive_correct_answers: 3,
      },
    ]);
    expect(step.handle.handleSetDataFromOutside).toHaveBeenCalledWith({ user_audio: 'own.mp3' });

    press('Hoàn thành');
    press('Hoàn thành');
    expect([...heard]).toEqual([]);
    expect(step.totalCorrect.current).toBe(0);
    pass(399);
    expect(step.onNext).not.toHaveBeenCalled();
    pass(5000);
    expect(step.onNext).toHaveBeenCalledTimes(1);
  });

  it('counts once for the streak if the first take passes, and the saved streak includes it', async () => {
    const { totalCorrect } = show('Speak', [question(1, 'three')], { total: 3, longest: 3 });
    await say(0.75);
    await say(0.9);
    expect(totalCorrect.current).toBe(4);
    expect(saves().map((save) => save?.consecutive_correct_answers)).toEqual([4, 4]);
    press('Hoàn thành');
    expect(totalCorrect.current).toBe(4);
  });

  it('counts a take that could not be scored as the first try', async () => {
    const { totalCorrect } = show('Speak', [question(1, 'three')], { total: 3 });
    await record();
    failCheck({});
    shows('Thử lại nhé');
    await say(0.3);
    shows('Không ổn rồi');
    await say(0.9);
    expect(totalCorrect.current).toBe(3);
  });
});

test("a guide video that can't be played no longer has to be watched, and can be tried again", () => {
  // The video fails before it would start by itself.
  show('Speak', [{ is_tutorial: true, video_path: 'guide.mp4' }], { seenFor: 100 });
  const isClosed = () => way('Vào luyện tập ngay')?.props.accessibilityState.disabled;
  const player = () => screen.UNSAFE_getByType(MediaPlayer).props;
  const fail = () => act(() => player().onError?.({ message: 'none' }));
  expect(isClosed()).toBe(true);
  fail();
  expect(isClosed()).toBe(false);
  expect(screen.queryByRole('progressbar')).toBeNull();
  pass(1000);
  expect(player().paused).toBe(true);

  expect(showError).not.toHaveBeenCalled();
  press('Phát video');
  expect(player().paused).toBe(false);
  fail();
  expect(showError).toHaveBeenCalledTimes(1);
});

describe('the button to the next step', () => {
  const isClosed = () => way('Hoàn thành')?.props.accessibilityState.disabled;

  it('is disabled from the start of a take until the take has been scored or has failed', async () => {
    show('Pratice_pronunciation', [question(1, 'three')]);
    await say(0.9);
    expect(isClosed()).toBe(false);
    startRecording();
    expect(isClosed()).toBe(true);
    await endRecording();
    expect(isClosed()).toBe(true);
    pass(100);
    expect(isClosed()).toBe(true);
    failCheck({});
    pass(0);
    expect(isClosed()).toBe(false);
  });

  it('is enabled again after a take that is too short', async () => {
    show('Pratice_pronunciation', [question(1, 'three')]);
    await say(0.9);
    mockSize.mockResolvedValueOnce(10);
    await record();
    pass(0);
    expect(isClosed()).toBe(false);
  });
});

test('every take of a practised word counts for the streak, and 30 points are enough from the second on', async () => {
  const { totalCorrect, onNext } = show('Pratice_pronunciation', [question(1, 'three')], {
    total: 4,
    longest: 6,
  });
  expect([...heard]).toEqual(['three.mp3']);
  await say(0.3);
  shows('Không sao, thử lại nào');
  expect(way('Hoàn thành')).toBeNull();
  await say(0.3);
  shows('Không sao, thử lại nào');
  await say(0.3);
  shows('Không ổn rồi');
  expect(totalCorrect.current).toBe(0);
  await say(0.8);
  await say(0.8);
  expect(totalCorrect.current).toBe(2);
  expect(saves()).toHaveLength(4);
  expect(saves().at(-1)).toMatchObject({ score: 80, consecutive_correct_answers: 6 });
  press('Hoàn thành');
  pass(600);
  expect(onNext).toHaveBeenCalledTimes(1);
});

describe('a pair', () => {
  const pair = [question(1, 'three'), question(2, 'thirst')];

  it('saves each word with its latest score, in the order in which they were said', async () => {
    const { onNext, totalCorrect } = show('Pair', pair, { total: 4, longest: 6 });
    expect([...heard]).toEqual(['three.mp3']);
    press(/^thirst/);
    expect([...heard]).toEqual(['thirst.mp3']);
    await say(0.8);
    await say(0.2);
    press(/^three/);
    expect(way('Hoàn thành')).toBeNull();
    await say(0.45);

    press('Hoàn thành');
    press('Hoàn thành');
    const common = { course_ipa_id: 5, turn_play: 3, type_learn: 'CAP_TU' };
    expect(saves()).toEqual([
      { ...common, course_ipa_detail_id: 2, score: 20, is_last_question: false },
      {
        ...common,
        course_ipa_detail_id: 1,
        score: 45,
        is_last_question: true,
        consecutive_correct_answers: 6,
      },
    ]);
    expect(totalCorrect.current).toBe(0);
    expect([...heard]).toEqual([]);
    pass(5000);
    expect(onNext).toHaveBeenCalledTimes(1);
  });

  it('counts for the streak if both words pass at the first try', async () => {
    const { totalCorrect } = show('Pair', pair, { total: 4, isLastQuestion: false });
    await say(0.8);
    press(/^thirst/);
    await say(0.9);
    press('Cặp từ tiếp theo');
    expect(totalCorrect.current).toBe(5);
    expect(saves().map((save) => save?.is_last_question)).toEqual([false, false]);
  });

  it('lets the learner open the other card only once the take has been scored or has failed', async () => {
    show('Pair', pair);
    startRecording();
    press(/^thirst/);
    await endRecording();
    press(/^thirst/);
    expect([...heard]).toEqual([]);
    failCheck({});
    pass(0);
    press(/^thirst/);
    expect([...heard]).toEqual(['thirst.mp3']);
  });
});

describe('a question about a word', () => {
  const heardWord = {
    ...question(1, 'three'),
    data: { content: 'three?', answer_list: ['three', 'tree'], correct_answer: 'three ' },
  };

  it.each([
    ['three', 1, 5],
    ['tree', 0, 0],
  ])('has one try: the answer "%s" saves the score %i', (answer, score, total) => {
    const { onNext, totalCorrect } = show('Pratice', [heardWord], { total: 4, longest: 6 });
    expect([...heard]).toEqual(['three.mp3']);
    press(answer);
    press(answer === 'tree' ? 'three' : 'tree');
    expect(totalCorrect.current).toBe(total);
    pass(1999);
    expect(saves()).toEqual([]);
    pass(1);
    expect(saves()).toMatchObject([
      { score, type_learn: 'KIEM_TRA', is_last_question: true, consecutive_correct_answers: 6 },
    ]);
    expect(onNext).not.toHaveBeenCalled();
    pass(5000);
    expect(onNext).toHaveBeenCalledTimes(1);
  });
});

test.each<keyof SoundStepPlayers>(['Pair', 'Pratice', 'Pratice_pronunciation'])(
  '%s plays nothing after it has closed, however early that was',
  (player) => {
    for (const seenFor of [300, 1000]) {
      const { unmount } = show(player, [question(1, 'three'), question(2, 'tree')], { seenFor });
      unmount();
      pass(5000);
      expect([...heard]).toEqual([]);
    }
  },
);
