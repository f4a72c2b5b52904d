/*
 * Renders the steps from `./steps` with a fake recorder and faked requests, and checks what the
 * learner sees, hears and may do after takes with given scores. `play` mounts a step and stores
 * the rendered lesson in the shared `lesson`, so it has to run before helpers such as `say` and
 * `saves`. Card and word steps are driven through the props of the recorder, the phrase step
 * through the latest props of the mocked microphone bar.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { Sounds } from '#/assets/sounds';
import { pass } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { removeWindow, showWindow } from '#/components/windows/window-stack';
import { press, renderLesson } from '#/features/lessons/lesson-base/render-lesson';
import {
  endRecording,
  record,
  startRecording,
} from '#/features/lessons/word-lessons/steps/speak/fake-speaker';
import { StudyGlobalMicV2 } from '#/media/mic-bars/StudyGlobalMicV2';
import { tellMicFailure } from '#/media/microphone/failure';
import { MicComponent } from '#/media/record-buttons/MicComponent';
import { getTextToSpeech } from '#/media/requests';
import { checkSpeak } from '#/media/speech/requests';
import { MediaPlayer } from '#/platform/playback/media-player';
import { playSound } from '#/platform/playback/sound';
import { trackingError } from '#/services/tracking';

import { pronunciationGuideIPA, requestSavePronounResult } from './requests';
import steps from './steps';

// Two plain strings stand for the sound files, so that `lastSound` can be compared with them.
jest.mock('#/assets/sounds', () => ({
  Sounds: { correct_answer: 'pass', xylophone_fail: 'fail' },
}));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/files', () => ({ getLink: async (uri?: string) => uri }));
jest.mock('#/media/mic-bars/StudyGlobalMicV2');
jest.mock('#/media/players/GlobalDownloadAudioPlayer');
// The fake is loaded with `require` inside the factory because Jest moves `jest.mock` calls above
// the imports, where imported names can't be used yet.
jest.mock('#/media/record-buttons/MicComponent', () => ({
  MicComponent: require('#/features/lessons/word-lessons/steps/speak/fake-speaker').MicComponent,
}));
jest.mock('#/platform/files/form-file');
jest.mock('#/platform/microphone/microphone-files', () => ({ recordingSize: async () => 50_000 }));
// The returned object needs a `stop`, because the take feedback stops the previous sound before it
// plays another, and again on unmounting.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
jest.mock('#/services/tracking');

const onNext = jest.fn();
const handleUpdateCount = jest.fn();
const handleSetDataFromOutside = jest.fn();
let lesson: ReturnType<typeof renderLesson>;

/**
 * Mounts one step with a minimal set of props, hence the cast. The host "host/" is what turns a
 * take's `audio_path` into an address such as "host/first".
 */
async function play(type: keyof typeof steps, data: object, isLastLesson = false) {
  const Step = steps[type];
  const step = {
    data: { lesson_detail_id: 3, storage_host: 'host/', data },
    turnPlay: 7,
    isLastLesson,
    onNext,
    handleUpdateCount,
    reportRef: { current: { handleSetDataFromOutside } },
  } as unknown as ComponentProps<typeof Step>;
  lesson = renderLesson(() => <Step {...step} />, {});
  // Lets pending promises settle, with the state updates that they cause, before a test looks at
  // the screen.
  await act(async () => {});
}

/**
 * Gives both words, their letters and their sounds the same score. Each word is a single letter
 * group, so its whole spelling is one text that can be pressed.
 */
const wordsOf = (score: number) =>
  ['green', 'tea'].map((word) => ({
    word,
    score,
    letters: [{ letter: word, score, phones: [{ phone_ipa: 't', score }] }],
  }));

/**
 * Records a take and answers its scoring request. `more` is spread last, so `{ result: [] }`
 * replaces the words and leaves a take with a total but no words.
 */
async function say(total_score: number, more?: object) {
  await record();
  lesson.answer(checkSpeak, { total_score, result: wordsOf(total_score), ...more });
}

const mic = () => screen.UNSAFE_getByType(MicComponent).props;
const players = () => screen.UNSAFE_queryAllByType(MediaPlayer).map(({ props }) => props);
/**
 * A mounted player that is paused makes no sound, so it doesn't count as heard.
 */
const playing = () => players().filter(({ paused }) => !paused);
const heard = () => playing().map(({ source }) => source.uri);
const saves = () => lesson.sent(requestSavePronounResult).map((save) => save?.data);
const lastSound = () => jest.mocked(playSound).mock.lastCall?.[0];

beforeEach(() => {
  jest.useFakeTimers();
  // Empties the recorded calls but keeps the implementations, so `playSound` still returns a sound
  // that can be stopped.
  jest.clearAllMocks();
});

it.each(Object.keys(steps) as (keyof typeof steps)[])(
  'offers the next question if a %s gives the learner nothing to say',
  async (type) => {
    // With empty data, no step has a text to say, so `NextQuestion` takes its place.
    await play(type, {});
    press('Câu tiếp theo');
    expect(onNext).toHaveBeenCalledTimes(1);
  },
);

describe('a pronunciation card', () => {
  const card = {
    sentence_en: 'Green tea',
    intro_audio: 'intro',
    sentence_audio: 'sentence',
    improve_section: [{ sentence_en: 'Green' }, {}, { sentence_en: 'Tea' }],
  };
  // Calls the handler straight from the props, so it works whether or not the button is on show.
  // Tests that care about the button check `showRightComponent`.
  const next = () => act(async () => mic().nextPress());

  // A total of 0.699 becomes 69, just below the pass of 70. In the second row the count therefore
  // stays at 0 although 0.9 follows, while the reported flag is still true.
  it.each([
    [[0.7, 0.9], 2, true],
    [[0.699, 0.9], 0, true],
    [[0.9, 0.2, 0.9], 1, true],
    [[0.699, 0.3], 0, false],
  ])(
    'counts right answers only until a take fails, and reports whether any take has passed (%j: %i, %s)',
    async (totals, count, hasPassed) => {
      await play('LEARNING_CARD', card);
      for (const total of totals) await say(total);
      expect(handleUpdateCount).toHaveBeenCalledTimes(count);
      await next();
      expect(onNext.mock.calls).toEqual([[undefined, undefined, hasPassed]]);
    },
  );

  // The first row starts weak with 60, so the offer appears, vanishes for takes two to four, and
  // returns with the fifth although that one passes. The last row has no practice cards to offer.
  it.each([
    [card, [0.6, 0.2, 0.2, 0.2, 0.9], [true, false, false, false, true]],
    [card, [0.7], [false]],
    [{ ...card, improve_section: [] }, [0.2], [false]],
  ])(
    'offers the practice cards, if there are any, after a weak first take and from the fifth take on (%#)',
    async (data, totals, offers) => {
      await play('LEARNING_CARD', data);
      for (const [index, total] of totals.entries()) {
        await say(total);
        expect(!!screen.queryByText('Cải thiện ngay')).toBe(offers[index]);
      }
    },
  );

  it('judges each practice card separately, and saves its takes without a step id', async () => {
    await play('LEARNING_CARD', card);
    await say(0.4);
    press('Cải thiện ngay');
    await say(0.4);
    // This 40 and the 40 of the first card would make two fair tries if the cards shared their
    // scores, and the next button would be there already.
    expect(mic().showRightComponent).toBe(false);
    await say(0.9);
    await next();
    expect(mic().showRightComponent).toBe(false);
    await say(0.9);
    expect(onNext).not.toHaveBeenCalled();
    await next();

    // The flag is false despite two practice takes of 0.9, because only the take on the main card
    // counts for it, and that one scored 0.4.
    expect(onNext.mock.calls).toEqual([[undefined, undefined, false]]);
    expect(handleUpdateCount).not.toHaveBeenCalled();
    const ofPractice = { lesson_detail_id: undefined };
    expect(saves()).toMatchObject([{ lesson_detail_id: 3 }, ofPractice, ofPractice, ofPractice]);
  });

  it('waits for the score of the last take before it moves to the practice cards', async () => {
    await play('LEARNING_CARD', card);
    await say(0.4);
    // This take is recorded but its scoring request stays open, so the press below comes before
    // the score.
    await record();
    await act(async () => fireEvent.press(screen.getByText('Cải thiện ngay')));
    lesson.answer(checkSpeak, { total_score: 0.9, result: wordsOf(0.9) });
    // The late score is still saved, together with that of the first take.
    expect(saves()).toHaveLength(2);
    // The score belongs to the previous card. If it counted for this one, the next button would appear.
    expect(mic().showRightComponent).toBe(false);
  });

  it("plays back a take in which no words were found, but doesn't judge or save it", async () => {
    await play('LEARNING_CARD', card);
    // A total of 0 with words is a real result: it is tracked, saved and reported with its
    // recording.
    await say(0, { audio_path: 'first' });
    expect(trackingError).toHaveBeenCalledWith(
      expect.objectContaining({ error_type: 'pronunciation_zero_score' }),
    );
    // Without words, even a total of 0.9 isn't judged. Its `audio_url` is used as it is, without
    // the host in front.
    await say(0.9, { result: [], audio_url: 'second' });

    expect(heard()).toEqual(['second']);
    expect(screen.queryByRole('alert')).toBeNull();
    expect(saves()).toHaveLength(1);
    expect(handleSetDataFromOutside.mock.calls).toEqual([[{ user_audio: 'host/first' }]]);
    // The words on the card are still those of the first take.
    press('tea');
    press('Nghe lại giọng của bạn');
    expect(heard()).toEqual(['host/first']);
  });

  it('plays its intro, then the sentence at the pressed speed, and nothing during a recording', async () => {
    await play('LEARNING_CARD', card);
    // Pressing a speed button during the opening sounds doesn't interrupt them. Each `onEnd` leads
    // on to the next sound.
    for (const sound of ['intro', 'sentence']) {
      press('Nghe chậm');
      expect(heard()).toEqual([sound]);
      await act(async () => playing()[0]?.onEnd());
    }
    // An empty list means silence: pressing the button of the speed that is playing stops it,
    // whereas the other button switches the speed.
    for (const [name, rates] of [
      ['Nghe chậm', [0.7]],
      ['Nghe mẫu', [1]],
      ['Nghe mẫu', []],
      ['Nghe chậm', [0.7]],
    ] as const) {
      press(name);
      expect(playing().map(({ rate }) => rate)).toEqual(rates);
    }

    await say(0.8, { audio_url: 'take' });
    expect(heard()).toEqual(['take']);
    startRecording();
    press('Nghe mẫu');
    press('tea');
    expect(heard()).toEqual([]);
    // "Bạn nói" is a heading of the table in the word window, so its absence shows that pressing
    // "tea" didn't open the window.
    expect(screen.queryByText('Bạn nói')).toBeNull();
    await endRecording();
  });

  it("requests a word's voice once, or again after a failure, and never plays another word's voice", async () => {
    await play('LEARNING_CARD', card);
    lesson.answer(pronunciationGuideIPA, [{ ipa: 't', guide: 'Bật đầu lưỡi' }]);
    await say(0.4);
    press('green');
    screen.getByText('Bật đầu lưỡi');
    press('Nghe mẫu');
    lesson.answer(getTextToSpeech, { data: { audio_url: 'green' } });
    expect(heard()).toEqual(['green']);
    // Once the voice has ended, the second press plays it again from the known address. The list
    // of requests below contains "green" only once.
    act(() => playing()[0]?.onEnd());
    press('Nghe mẫu');
    expect(heard()).toEqual(['green']);
    press('Đóng');

    press('tea');
    press('Nghe mẫu');
    // While the voice of "tea" is on its way nothing plays, not even the voice of "green" that is
    // already known.
    expect(heard()).toEqual([]);
    lesson.fail(getTextToSpeech);
    expect(showError).toHaveBeenCalledTimes(1);
    press('Nghe mẫu');
    const asked = lesson.sent(getTextToSpeech).map((request) => request?.data);
    expect(asked).toEqual([{ text: 'green' }, { text: 'tea' }, { text: 'tea' }]);

    // The window closes before the second request for "tea" is answered, so the late answer
    // mustn't start a sound.
    press('Đóng');
    lesson.answer(getTextToSpeech, { data: { audio_url: 'tea' } });
    expect(heard()).toEqual([]);
  });
});

it('shows the answer of a word step once a take has a score, and saves no take', async () => {
  const data = { word: 'tea', pronunciation: '/ti:/', sentence_en: 'Tea', intro_audio: 'intro' };
  // The host inside the word's own data wins over the host of the step, which is why the take is
  // heard at "own/take" below.
  await play('SPEAKING_WORD', { ...data, storage_host: 'own/' });
  expect(heard()).toEqual(['intro']);
  act(() => mic().onPressCustomMic());
  await say(0.9, { result: [] });
  expect(showError).toHaveBeenCalledTimes(1);
  expect(heard()).toEqual([]);
  expect(screen.queryByText(/Tea|ti:|Next/)).toBeNull();

  await say(0.45, { audio_path: 'take' });
  screen.getByText('/ti:/');
  expect([heard(), lastSound()]).toEqual([['own/take'], Sounds.xylophone_fail]);
  expect(screen.queryByText('Next')).toBeNull();
  // Neither 45 nor 55 reaches the pass of 70, yet the button appears after the second take.
  await say(0.55);
  fireEvent.press(screen.getByText('Next'));
  // One call without any arguments, unlike the card, which reports whether a take has passed.
  expect(onNext.mock.calls).toEqual([[]]);
  expect(saves()).toEqual([]);
});

describe('a phrase', () => {
  const data = { phrase: 'I like green tea', highlight_phrase: 'green tea', ipa: '/ti:/' };
  // Reads the newest props of the mocked bar. Call it again after each update, since an older
  // result holds outdated flags and handlers.
  const bar = () => jest.mocked(StudyGlobalMicV2).mock.lastCall![0];

  // Plays one take through the bar: the first press starts it, the second ends it, and the bar
  // stays disabled until the reply. Without a `total_score` the microphone closes with no reply at
  // all. The option `pass` is renamed because the imported helper has the same name.
  function stream(total_score?: number, { pass: isPass = false, text = 'green tea' } = {}) {
    act(() => bar().onMicPress?.());
    act(() => bar().onMicPress?.(() => {}));
    expect(bar().isDisable).toBe(true);
    act(() => {
      if (total_score !== undefined) {
        const result = { text, total_score, words: wordsOf(total_score) };
        bar().onFinalMessage?.({ result, pass: isPass });
      }
      bar().onCloseMic?.();
    });
    pass(0);
  }

  // A single take shows the words from 30 on, so 0.299, which becomes 29, hides them. Two takes of
  // 10 are enough for both the words and the button, although neither is a fair try by the default
  // limit.
  it.each([
    [[0.299], false, false],
    [[0.3], true, false],
    [[0.7], true, true],
    [[0.1, 0.1], true, true],
  ])(
    'after the scores %j, shows the words: %s, and the next button: %s',
    async (totals, hasWords, showNextButton) => {
      await play('SPEAKING_PHRASE', data);
      totals.forEach((total) => stream(total));
      screen.getByText('/ti:/');
      expect(!!screen.queryByText('green')).toBe(hasWords);
      expect(bar()).toMatchObject({ showNextButton, txtButton: 'TIẾP TỤC' });
      expect(saves()).toMatchObject(
        totals.map((total_score) => ({ lesson_detail_id: 3, result: { result: { total_score } } })),
      );
    },
  );

  it("plays the sound of the scorer's verdict, whatever the score", async () => {
    await play('SPEAKING_PHRASE', data, true);
    // Only the highlighted part of the phrase is sent for grading, and the last step has a button
    // text of its own.
    expect(bar()).toMatchObject({ txtButton: 'HOÀN THÀNH', dataForGrading: { text: 'green tea' } });
    stream(0.6, { pass: true });
    expect(lastSound()).toBe(Sounds.correct_answer);
    stream(0.9);
    expect(lastSound()).toBe(Sounds.xylophone_fail);
  });

  it('ignores a take without words or without a reply, and tells the learner each time', async () => {
    await play('SPEAKING_PHRASE', data);
    // The empty `text` is what marks the take as wordless here, as `words` is still filled.
    stream(0.9, { text: '' });
    expect(showError).toHaveBeenCalledTimes(1);
    stream();
    expect(showError).toHaveBeenCalledTimes(2);
    // The bar is ready for another try, and the 0.9 of the ignored take hasn't opened the way on.
    expect(bar()).toMatchObject({ isRecording: false, isDisable: false, showNextButton: false });
    expect(saves()).toEqual([]);
  });

  it('shows no message for a take that a window has interrupted', async () => {
    await play('SPEAKING_PHRASE', data);
    // The window is open for the whole take and closes only afterwards, so the missing reply is
    // put down to the interruption.
    act(() => showWindow('question', { isVisible: true, children: null }));
    stream();
    act(() => removeWindow('question'));
    expect(showError).not.toHaveBeenCalled();
  });

  it('shows no second message if the microphone has failed', async () => {
    await play('SPEAKING_PHRASE', data);
    tellMicFailure();
    stream();
    // The one message is about the failed microphone. The missing reply adds none.
    expect(showError).toHaveBeenCalledTimes(1);
  });
});
