import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { submitSpeakNewWord } from '#/features/lessons/lesson-base/requests';
import { StandsStill } from '#/hooks/timers';
import { playSound } from '#/platform/playback/sound';
import { GlobalVariable } from '#/services/global-variable';

import { saveResultPracticeWord } from '../../requests';
import { LetterKeyboard } from '../letters/LetterKeyboard';
import { dispatch, failCheck, giveScore, record, say, startRecording } from './fake-speaker';
import { TabSpeak, type TabSpeakProps } from './TabSpeak';

jest.mock('react-redux', () => ({
  useDispatch: () => require('./fake-speaker').dispatch,
}));
jest.mock('#/media/record-buttons/MicComponent', () => ({
  MicComponent: require('./fake-speaker').MicComponent,
}));
jest.mock('#/media/microphone/check-permission');
jest.mock('#/platform/microphone/microphone-files', () => ({ recordingSize: async () => 50_000 }));
jest.mock('#/platform/files/form-file');
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ bottom: 0 }) }));
jest.mock('#/platform/playback/media-player');
jest.mock('#/platform/playback/sound');
jest.mock('#/services/tracking');
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
jest.mock('../letters/LetterKeyboard', () => ({ LetterKeyboard: () => null }));

const data = {
  word_id: 7,
  word: 'tea',
  meaning_vi: 'trà',
  pronunciation: '/tiː/',
  audio: 'model.mp3',
  suggest: 'mouth.mp4',
};

/** The recordings that are playing. The app's own sounds don't count. */
const heard = new Set<string>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
  jest.mocked(playSound).mockImplementation((source) => {
    const { uri } = source as { uri?: string };
    if (uri?.endsWith('.mp3')) heard.add(uri);
    return { stop: () => void heard.delete(uri ?? '') };
  });
});

function show(more: Partial<TabSpeakProps> = {}) {
  const props = {
    data,
    level: 31,
    turnPlay: 2,
    typeWord: 'hoc_tu' as const,
    numberCorrect: { current: 0 },
    totalCorrect: { current: 4 },
    onNext: jest.fn(),
    handleShowSkip: jest.fn(),
    ...more,
  };
  const step = (isTyping?: boolean, isStill = false) => (
    <StandsStill value={isStill}>
      <TabSpeak {...props} {...(isTyping !== undefined && { isTyping })} />
    </StandsStill>
  );
  render(step());
  return {
    ...props,
    setTyping: (isTyping: boolean) => screen.rerender(step(isTyping)),
    /** Puts the step at rest, as a window does, or wakes it up. */
    cover: (isStill: boolean) => screen.rerender(step(undefined, isStill)),
  };
}

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const goOn = () => fireEvent.press(screen.getByText('Tiếp tục'));
const type = (text: string) =>
  act(() => screen.UNSAFE_getByType(LetterKeyboard).props.onChangeText(text));

const endVoice = () => act(() => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(false));

const actions = () => dispatch.mock.calls.flat();
const posts = () => actions().filter(submitSpeakNewWord.match);
const saves = () => actions().filter(saveResultPracticeWord.match);

describe('saying the word', () => {
  it('posts the word once, however often it is said, and ends the step once', async () => {
    const handleSetDataFromOutside = jest.fn();
    const report = { handleSetDataFromOutside, collapse() {}, handleClose() {} };
    const finishTurn = jest.fn();
    const step = show({ finishTurn, reportRef: { current: report } });
    expect(screen.queryByText('/tiː/')).toBeNull();

    await say(80, { audio_url: 'own.mp3' });
    screen.getByText('/tiː/');
    expect([step.numberCorrect.current, step.totalCorrect.current]).toEqual([1, 5]);
    expect(handleSetDataFromOutside).toHaveBeenCalledWith({ user_audio: 'own.mp3' });

    await say(90);
    expect(finishTurn).toHaveBeenCalledTimes(2);
    expect(posts().map(({ payload }) => payload.data)).toEqual([
      { word_id: 7, level_mission_user_id: 31, device_id: 'd1', turn_play: 2, type_learn: 'WORD' },
    ]);

    goOn();
    goOn();
    pass(349);
    expect(step.onNext).not.toHaveBeenCalled();
    pass(5000);
    expect(step.onNext).toHaveBeenCalledTimes(1);
    expect(saves()).toEqual([]);
  });

  it('posts the word again at the next try if the first post has failed', async () => {
    show({ typeWord: 'hoc_cum' });
    await say(80);
    posts()[0]?.payload.onFail?.({});
    await say(80);
    expect(posts().map(({ payload }) => payload.data?.type_learn)).toEqual(['PHRASE', 'PHRASE']);
  });

  it('does not count a failed check as a try', async () => {
    const step = show();
    await record();
    failCheck({});
    await say(80);
    expect(step.totalCorrect.current).toBe(5);
  });

  it('ignores a score that arrives while the step is ending', async () => {
    const step = show();
    await say(80);
    await record();
    goOn();
    giveScore({ total_score: 0.1, audio_url: 'late.mp3' });
    expect(step.totalCorrect.current).toBe(5);
    expect(screen.queryByText('Không ổn rồi')).toBeNull();
    expect([...heard]).toEqual([]);
  });

  it('plays one voice at a time, and none during a recording or after the step', async () => {
    show();
    await say(50, { audio_url: 'own.mp3', result: [{ score: 0.5, letters: [] }] });
    expect([...heard]).toEqual(['own.mp3']);

    fireEvent.press(screen.getByLabelText('Nghe mẫu'));
    expect([...heard]).toEqual(['model.mp3']);
    fireEvent.press(screen.getByLabelText('Phát video'));
    expect([...heard]).toEqual([]);

    await say(50, { audio_url: 'own.mp3' });
    screen.getByLabelText('Phát video');
    startRecording();
    expect([...heard]).toEqual([]);

    await say(50, { audio_url: 'own.mp3' });
    screen.unmount();
    expect([...heard]).toEqual([]);
  });

  it('starts the video once, after playing back the recording that made it appear', async () => {
    show();
    await say(10, { audio_url: 'own.mp3' });
    endVoice();
    await say(10, { audio_url: 'own.mp3' });
    screen.getByLabelText('Phát video');
    endVoice();
    screen.getByLabelText('Dừng video');

    await say(10, { audio_url: 'own.mp3' });
    endVoice();
    screen.getByLabelText('Phát video');
  });

  it('starts the video at once if there is no recording to play back', async () => {
    show();
    await say(80);
    screen.getByLabelText('Dừng video');
  });

  it('shows a score that arrives under a window only after the window has closed', async () => {
    const step = show();
    await record();
    step.cover(true);
    giveScore({ total_score: 0.8, audio_url: 'own.mp3' });
    expect(screen.queryByText('Tiếp tục')).toBeNull();
    expect([...heard]).toEqual([]);
    step.cover(false);
    screen.getByText('Tiếp tục');
    expect([...heard]).toEqual(['own.mp3']);
  });

  it.each([
    ['asks a signed-in learner with three right answers', 'tok', {}, true],
    ["doesn't ask a guest", undefined, {}, false],
    ["doesn't ask in a repeated lesson", 'tok', { isRelearn: true }, false],
    ["doesn't ask after only two right answers", 'tok', { numberCorrect: { current: 1 } }, false],
    ["doesn't ask without `handleShowSkip`", 'tok', { handleShowSkip: undefined }, false],
  ])('%s whether to skip the word', async (_, accessToken, props, isOffered) => {
    GlobalVariable.accessToken = accessToken;
    const handleShowSkip = jest.fn();
    const step = show({ numberCorrect: { current: 2 }, handleShowSkip, ...props });
    await say(80);
    goOn();
    pass(350);
    expect(handleShowSkip.mock.calls).toEqual(isOffered ? [[data]] : []);
    expect(step.onNext).toHaveBeenCalledTimes(isOffered ? 0 : 1);
    expect(step.numberCorrect.current === 0).toBe(isOffered);
  });
});

describe('typing the word', () => {
  it('plays the recording of a right word, and posts the word at once', () => {
    const step = show({ isTyping: true });
    type('tea');
    screen.getByText('Đúng rồi bạn ơi');
    expect([...heard]).toEqual(['model.mp3']);
    expect([step.numberCorrect.current, step.totalCorrect.current]).toEqual([1, 5]);
    expect(posts()).toHaveLength(1);
    pass(2349);
    expect(step.onNext).not.toHaveBeenCalled();
    pass(1);
    expect(step.onNext).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['hoc_cum', 'PHRASE'],
    [undefined, 'WORD'],
  ] as const)('posts a word with the `typeWord` %s as a %s', (typeWord, type_learn) => {
    show({ isTyping: true, typeWord });
    type('tea');
    expect(posts()).toMatchObject([{ payload: { data: { type_learn } } }]);
  });

  it("ends once after three wrong words, and doesn't count the reveal as a fourth try", () => {
    const step = show({ isTyping: true });
    for (const word of ['aaa', 'bbb']) {
      type(word);
      screen.getByText('Thử lại bạn nhé!');
      pass(2000);
    }
    type('ccc');
    expect(posts()).toHaveLength(1);
    pass(1000);
    screen.getByText('Sai quá rồi');
    expect([...heard]).toEqual(['model.mp3']);
    pass(1350);
    expect(step.onNext).toHaveBeenCalledTimes(1);
    pass(5000);
    expect(step.onNext).toHaveBeenCalledTimes(1);
    expect(posts()).toHaveLength(1);
  });

  it('allows three typed tries after three spoken ones', async () => {
    const step = show();
    for (const score of [10, 10, 10]) await say(score);
    step.setTyping(true);
    for (const word of ['aaa', 'bbb', 'ccc']) {
      type(word);
      expect(screen.queryByRole('alert')).toBeNull();
      pass(2000);
    }
    pass(2350);
    expect(step.onNext).toHaveBeenCalledTimes(1);
    expect(posts()).toHaveLength(1);
  });

  it('drops an unfinished recording when the learner changes to typing', async () => {
    const step = show();
    await say(80);
    startRecording();
    step.setTyping(true);
    step.setTyping(false);
    screen.getByLabelText('Phát video');
    goOn();
    pass(350);
    expect(step.onNext).toHaveBeenCalledTimes(1);
  });
});

it.each([
  ['said well', [80], true],
  ['said poorly', [10, 40], false],
  ['typed right', [], true],
])(
  "saves a practised word that is %s, but doesn't post it as learned",
  async (_, scores, isKnown) => {
    const isTyping = scores.length === 0;
    show({ isPractice: true, typeWord: 'WORD', isTyping });
    screen.getByText('ÔN TẬP TỪ VỰNG');
    for (const score of scores) await say(score);
    if (isTyping) type('tea');
    else goOn();
    expect(posts()).toEqual([]);
    expect(saves().map(({ payload }) => payload.data)).toEqual([
      {
        word_id: 7,
        score: 0,
        level_mission_user_id: 31,
        turn_play: 2,
        type_learn: 'WORD',
        is_correct_answer: isKnown,
      },
    ]);
  },
);
