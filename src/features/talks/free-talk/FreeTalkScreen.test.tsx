import { act, fireEvent, screen } from '@testing-library/react-native';

import { popupAddWordRef, popupChoosePhraseRef } from '#/components/overlay-refs';
import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { getReportLearnAction } from '#/features/feedback/reports-and-surveys/requests';
import { press, renderLesson, stack } from '#/features/lessons/lesson-base/render-lesson';
import { requestSaveResult, updateLessonLearn } from '#/features/study/study-lessons/requests';
import { updateStatusLearningTrail } from '#/features/study/study-lessons/store/actions';
import { MicASR } from '#/media/record-buttons/mic-set';
import { getTextToSpeech } from '#/media/requests';
import { MediaPlayer } from '#/platform/playback/media-player';
import { navigationRef } from '#/services/navigation';
import { newEventLog, onCannotGetResponseBot, trackingScreen } from '#/services/tracking';
import { reloadRoad } from '#/store/flags';

import type { ConversationContent, ConversationMessage } from './conversation';
import { FreeTalkScreen, type FreeTalkProps } from './FreeTalkScreen';
import { createConverstation, getNextMessageConversation, suggestWord } from './requests';

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  useSafeAreaInsets: () => ({ top: 0, right: 0, bottom: 0, left: 0 }),
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/global-audio');
jest.mock('#/media/files', () => ({ getLink: async (address: string) => address }));
jest.mock('#/media/record-buttons/mic-set', () => ({ MicASR: () => null }));
jest.mock('#/services/tracking');
jest.mock('./requests', () => ({
  ...jest.requireActual('./requests'),
  suggestWord: jest.fn(async () => ({})),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const line = (text: string, more?: ConversationMessage) => ({
  conversation_text: text,
  conversation_text_translated: `${text} (vi)`,
  conversation_audio_url: `${text}.mp3`,
  ...more,
});
const mic = () => screen.UNSAFE_queryByType(MicASR)?.props;
const shows = (text: string | RegExp) => !!screen.queryByText(text);

async function endSound() {
  await pass(0);
  act(() => screen.UNSAFE_getByType(MediaPlayer).props.onEnd());
  await pass(0);
}

function say(offline: string) {
  act(() => mic()?.onStatusRecordingChange(true));
  act(() => mic()?.onStatusRecordingChange(false));
  act(() => mic()?.onRecordingComplete({ audio_url: 'take.wav', result: { offline } }));
}

interface Options {
  props?: Partial<FreeTalkProps>;
  slices?: object;
  opening?: ConversationMessage[];
}

async function open({ props, slices, opening = [line('Hi')] }: Options = {}) {
  const lesson = { lesson_id: 1, lesson_detail_id: 2, turnPlay: 3 };
  const Screen = () => (
    <FreeTalkScreen {...lesson} toNextModule={jest.fn()} learnAgain={jest.fn()} {...props} />
  );
  const app = renderLesson(Screen, {}, { level: {}, ...slices });
  const content = { conversation_id: 9, conversation_messages: opening };
  app.answer(createConverstation, { content });
  await pass(0);
  return app;
}

/** Plays a talk of one turn, up to the end of the bot's last sentence. */
async function finish(last: ConversationContent, options?: Options) {
  const app = await open(options);
  await endSound();
  say('tea please');
  const content = { progress: 100, conversation_messages: [line('Bye')], ...last };
  app.answer(getNextMessageConversation, { content });
  await endSound();
  return app;
}

test('shows an error if a turn gets no answer, and lets the learner speak again', async () => {
  const app = await open();
  await endSound();

  say('one');
  expect(mic()).toBeUndefined();
  app.fail(getNextMessageConversation);
  say('two');
  app.answer(getNextMessageConversation, { content: { progress: 50 } });
  say('three');
  app.answer(getNextMessageConversation, undefined);

  expect(mic()).toBeDefined();
  expect(showError).toHaveBeenCalledTimes(3);
  expect(onCannotGetResponseBot).toHaveBeenCalledTimes(3);
  expect(app.sent(updateLessonLearn)).toEqual([{ data: { lesson_id: 1 } }]);
  expect(app.sent(requestSaveResult)).toEqual([]);
});

test('lets the learner speak after another screen has cut off the bot', async () => {
  await open({ opening: [line('Hi'), line('Tea?'), line('Coffee?')] });
  act(() => navigationRef.navigate(SCREEN_NAME.REGISTER_SCREEN));
  act(() => navigationRef.goBack());

  expect([shows('Coffee?'), !!mic()]).toEqual([true, true]);
});

test.each([
  [true, 'first_talk', [['first_talk']]],
  [true, 12, []],
  [false, 'first_talk', []],
])(
  'with isOnboardFlow %j and the step id %j, logs the events %j',
  async (isOnboardFlow, lesson_detail_id, events) => {
    await open({ props: { isOnboardFlow, lesson_detail_id } });
    expect(jest.mocked(newEventLog).mock.calls).toEqual(events);
  },
);

describe('the end of the talk', () => {
  const bad_pronounced_words_with_audio_url = [{ word: 'tea', audio: 'tea.mp3' }, { word: 'cup' }];
  const word = { practice_data: { meaning_vi: 'trà' }, letters: [{ letter: 'tea' }], score: 0 };
  const VIDEO = /^Cải thiện phát âm/;

  test('shows only the summary if there is one, and leaves out a pronunciation score of 0', async () => {
    await finish({
      summary_result: {
        number_of_true_sentence: 0,
        number_of_total_sentence: 3,
        pronounce_score: 0,
      },
      bad_pronounced_words_with_audio_url,
      suggest_improve_word: word,
    });
    await pass(3500);

    expect(shows('Trả lời đúng 0/3 câu')).toBe(true);
    expect([/Điểm phát âm/, 'Cup', 'trà', VIDEO].filter(shows)).toEqual([]);
  });

  test('after a main answer, shows a word to practise and then its video, but no badly pronounced words', async () => {
    jest.mocked(suggestWord).mockResolvedValue({ status: 200, url: '', data: word });
    await finish({ is_main_answer: true, bad_pronounced_words_with_audio_url });
    expect(jest.mocked(suggestWord).mock.calls).toMatchObject([
      [{ conversation_id: 9, sentence: 'tea please' }],
    ]);
    expect(['Hoàn thành', 'trà', 'Cup', VIDEO].filter(shows)).toEqual(['Hoàn thành', 'trà']);

    await pass(1500);
    expect(shows(VIDEO)).toBe(true);
    expect(jest.mocked(trackingScreen).mock.calls).toEqual([['video_phat_am']]);
  });

  test('plays the audio of a badly pronounced word, and requests it once if it is missing', async () => {
    const app = await finish({ bad_pronounced_words_with_audio_url });
    const heard = () => {
      const players = screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => props);
      return players.filter(({ paused }) => !paused).map(({ source }) => source.uri);
    };
    press('Cup');
    expect(heard()).toEqual([]);
    app.answer(getTextToSpeech, { data: { audio_url: 'cup.mp3' } });
    expect(heard()).toEqual(['cup.mp3']);
    press('Tea');
    expect(heard()).toEqual(['tea.mp3']);
    press('Cup');
    expect(heard()).toEqual(['cup.mp3']);
    expect(app.sent(getTextToSpeech)).toHaveLength(1);
  });
});

describe('saving a sentence', () => {
  const SAVE = { name: 'Lưu câu' };
  const onShow = jest.fn();
  const handleShow = jest.fn();
  beforeAll(() => {
    popupAddWordRef({ onShow, onReload: jest.fn() });
    popupChoosePhraseRef({ handleShow });
  });
  const finishWith = (more: ConversationMessage) =>
    finish({ conversation_messages: [line('Bye', more)] });
  const answerPopup = (reply: unknown) => act(() => onShow.mock.lastCall[5](reply));
  const isMarked = () => !!screen.queryByRole('button', { ...SAVE, selected: true });

  test('removes the bookmark only when no lesson set contains the sentence any more', async () => {
    await finishWith({ is_saved: true });
    fireEvent.press(screen.getByRole('button', SAVE));
    expect(onShow.mock.lastCall.slice(0, 5)).toEqual([
      'Bye',
      'REMOVE_SENTENCE',
      'Bye (vi)',
      'Bye.mp3',
      'COMMUNICATE_MINI_PRODUCE',
    ]);

    answerPopup({ is_sentence_remained: true });
    expect(isMarked()).toBe(true);
    answerPopup({ is_sentence_remained: false });
    expect(isMarked()).toBe(false);
  });

  test('lets the learner choose from several sentences, and hides the bookmark afterwards', async () => {
    await finishWith({ is_saved: false, separated_sentences: ['A', 'B'] });
    fireEvent.press(screen.getByRole('button', SAVE));
    handleShow.mock.lastCall[0].handleNext(['B']);
    expect([onShow.mock.lastCall[1], onShow.mock.lastCall[6]]).toEqual(['ADD_SENTENCE', ['B']]);

    answerPopup([]);
    expect(screen.queryByRole('button', SAVE)).toBeNull();
  });
});

describe('stopping', () => {
  async function stop(options: Options) {
    const app = await open(options);
    press('Dừng học');
    press('Tạm dừng');
    return app;
  }

  test('calls `handleCloseWithChat` if the lesson provides it, and reloads the road', async () => {
    const handleCloseWithChat = jest.fn();
    const app = await stop({ props: { handleCloseWithChat } });
    expect(handleCloseWithChat).toHaveBeenCalledTimes(1);
    expect(app.sent(reloadRoad())).toHaveLength(1);
  });

  test('leads home and ends the learning trail if the lesson provides no way out', async () => {
    const app = await stop({});
    expect(stack()).toEqual([STACK_NAME.BOTTOM_TAB]);
    expect(app.sent(updateStatusLearningTrail)).toEqual([{ data: { is_learning_trail: false } }]);
  });

  test('asks a learner in their first lesson why they stop', async () => {
    const handleCloseWithChat = jest.fn();
    const app = await stop({
      props: { handleCloseWithChat },
      slices: {
        level: { is_first_situation: true },
        setting: { isShowReportFirstLearnSpeak: true },
      },
    });
    expect(app.sent(getReportLearnAction)).toMatchObject([
      { data: { feature: 'learn_feed_communicate_drop', screen: 'DROP' } },
    ]);
    expect(handleCloseWithChat).not.toHaveBeenCalled();
  });
});
