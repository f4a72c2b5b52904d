/*
 * Runs the steps of the default export of steps.tsx inside a test lesson, with the microphone,
 * players and file access replaced by mocks. open() renders a step and say() plays the part of the
 * microphone by calling the callbacks that the step gave it. The tests then look at the screen,
 * the sounds, the saved answers and the calls of onNext. Sounds appear in two places: MediaPlayer
 * elements, read by heard(), and calls of playSound. Time is faked, so delays pass only through
 * pass(), and a sound ends only when a test calls its onEnd.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet } from 'react-native';

import { Sounds } from '#/assets/sounds';
import { ggTranslate } from '#/components/markup/requests';
import { renderLesson } from '#/features/lessons/lesson-base/render-lesson';
import { updateLessonLearn } from '#/features/study/study-lessons/requests';
import type { MicASRWithStatusToast } from '#/media/record-buttons/mic-set';
import { pass } from '#/media/record-buttons/render-with-mic';
import { MediaPlayer } from '#/platform/playback/media-player';
import { playSound } from '#/platform/playback/sound';
import { GlobalVariable } from '#/services/global-variable';
import { CommonColors } from '#/theme/colors';

import { requestSavePronounQAResult } from './requests';
import steps from './steps';

/**
 * The props of the latest render. Jest lets a mock factory use an outer variable only if its name
 * begins with "mock".
 */
let mockMic: ComponentProps<typeof MicASRWithStatusToast>;
jest.mock('#/media/record-buttons/mic-set', () => ({
  MicASRWithStatusToast: (props: typeof mockMic) => {
    mockMic = props;
    return null;
  },
}));
// The elements stay in the tree, so playing() can read their props, but nothing is really played.
jest.mock('#/platform/playback/media-player');
// The returned object needs stop(), because steps may stop a voice that they have started.
jest.mock('#/platform/playback/sound', () => ({ playSound: jest.fn(() => ({ stop() {} })) }));
// Links come back unchanged, so a test can compare a player's source with the name in its data.
jest.mock('#/media/files', () => ({ getLink: async (link?: string) => link, removeOldFiles() {} }));
jest.mock('#/media/download', () => ({ download: async (link: string) => link, removeFile() {} }));

const onNext = jest.fn();
const handleSetDataFromOutside = jest.fn();

// clearAllMocks forgets the calls but keeps the implementations, so playSound still returns its
// stop(). asrOffline is global and would otherwise leak from the test that turns it on.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  GlobalVariable.asrOffline = false;
});

/**
 * Renders the step with fixed ids, which the saved answers must repeat. saves is a function, so
 * that it reads the requests sent up to the moment of the call.
 */
async function open(type: keyof typeof steps, data: object, isLastLesson = false) {
  const Step = steps[type] as ComponentType<object>;
  const props = {
    data: { lesson_detail_id: 3, data },
    lesson_id: 101,
    turnPlay: 7,
    reportRef: { current: { handleSetDataFromOutside } },
    isLastLesson,
    onNext,
  };
  const lesson = renderLesson(() => <Step {...props} />, {});
  // Lets the work that is due at once finish before the test looks at the screen.
  await pass(0);
  const saves = () => lesson.sent(requestSavePronounQAResult).map((payload) => payload?.data);
  return { ...lesson, saves };
}

/**
 * mockMic is read at the time of the call. Callbacks kept from an earlier render could work with
 * old state.
 */
const record = (isOn: boolean) => act(async () => mockMic.onStatusRecordingChange?.(isOn));

/** Records an answer. Without a text, its upload fails. */
async function say(text?: string) {
  // The order is that of a real take: recording on, recording off, then the words and the address
  // of the recording.
  await record(true);
  await record(false);
  await act(async () => {
    if (text) mockMic.onUserMessage?.(text);
    const result = { offline: text ?? '...' };
    // 'unknown' is the address that useAttempts treats as a failed upload: the attempt counts and
    // is saved, but isn't played back.
    mockMic.onRecordingComplete?.({ audio_url: text ? 'take' : 'unknown', result });
  });
}

/**
 * Returns null for an absent button, so tests can assert absence. press uses getByRole instead and
 * fails at once.
 */
const button = (name: string | RegExp) => screen.queryByRole('button', { name });
const press = (name: string | RegExp) =>
  act(async () => fireEvent.press(screen.getByRole('button', { name })));
/**
 * Works only for a word that is on the screen exactly once, since getByText throws otherwise.
 */
const colorOf = (word: string) => StyleSheet.flatten(screen.getByText(word).props.style).color;

/**
 * A paused player may stay mounted, so only those that aren't paused count as heard.
 */
const playing = () =>
  screen
    .UNSAFE_queryAllByType(MediaPlayer)
    .map(({ props }) => props)
    .filter(({ paused }) => !paused);
const heard = () => playing().map(({ source }) => source.uri);
/**
 * Ends the first sound that is playing, and does nothing in silence.
 */
const endSound = () => act(async () => playing()[0]?.onEnd());

/**
 * Each word takes two characters with its space, so slice(0, count * 2) yields count words: 4
 * gives "a b c d ".
 */
const TEN = 'a b c d e f g h i j';

describe('a flexible phrase', () => {
  const tea = {
    intro_audio: 'intro',
    sentence_audio_auto_play: 'auto',
    sentence_audio_speaker: 'model',
    sentence_en: 'I drink tea every day.',
    sentence_hide: 'I drink _ every day.',
  };

  it('saves each attempt once, and lets the learner continue after two failures', async () => {
    const { saves } = await open('FLEXIBLE_PHRASE', tea);
    // Three of the five words are right, which makes 60: below the pass mark of 80, so this is the
    // first failure.
    await say('I drink tea');
    screen.getByText('Cố lên nhé!');
    expect([colorOf('tea'), colorOf('day.')]).toEqual([CommonColors.jade_green2, '#F94D4C']);
    expect([button('Next'), button('Gợi ý')]).toEqual([null, null]);
    expect(heard()).toEqual(['take']);
    expect(handleSetDataFromOutside).toHaveBeenCalledWith({ user_audio: 'take' });

    // A new recording removes the last judgement. The hidden word is masked again and the playback
    // stops.
    await record(true);
    expect(screen.queryByText('tea')).toBeNull();
    expect(heard()).toEqual([]);
    // The failed upload is the second failure, which is enough for "Next" to appear.
    await say();
    expect(heard()).toEqual([]);
    const ids = { lesson_id: 101, lesson_detail_id: 3, lesson_turn_play: 7 };
    // toEqual ignores undefined properties, so the second save matches although its message is
    // undefined.
    expect(saves()).toEqual([
      { ...ids, message: 'i drink tea', message_url: 'take', is_right_answer: false },
      { ...ids, message_url: 'unknown', is_right_answer: false },
    ]);

    // A second press must not move the lesson on again. The last argument is hasPassed, false
    // after two failures.
    await press('Next');
    await press('Next');
    expect(onNext.mock.calls).toEqual([[undefined, undefined, false]]);
  });

  it('counts as passed if any attempt was good enough', async () => {
    // There is no sentence_hide here, hence no hint button.
    await open('FLEXIBLE_PHRASE', { phrase: 'Two and two', word_mapping: { 2: 'two' } });
    expect(button('Gợi ý')).toBeNull();
    // "2 and" has to mark all three words, because two of three would stay below 80. The last "no"
    // must not undo the pass.
    for (const text of ['no', '2 and', 'no']) await say(text);
    await record(true);
    expect(button('Next')).toBeDisabled();
    await record(false);
    await press('Next');
    expect(onNext).toHaveBeenCalledWith(undefined, undefined, true);
  });

  it('enables the speed buttons after the opening sounds', async () => {
    await open('FLEXIBLE_PHRASE', tea);
    await endSound();
    expect(heard()).toEqual(['auto']);
    await endSound();
    // The buttons stay disabled for a moment after the last opening sound has ended.
    expect(button('Nghe chậm')).toBeDisabled();
    await pass(500);

    await press('Nghe chậm');
    expect(playing()).toMatchObject([{ source: { uri: 'model' }, rate: 0.8 }]);
    await press('Nghe mẫu');
    expect(playing()).toMatchObject([{ rate: 1 }]);
    // Pressing the button of the speed that is playing stops the sound.
    await press('Nghe mẫu');
    expect(heard()).toEqual([]);
  });

  it('plays only one voice at a time', async () => {
    await open('FLEXIBLE_PHRASE', tea);
    await say('green tea');
    expect(heard()).toEqual(['take']);
    await press('Nghe mẫu');
    expect(heard()).toEqual(['model']);
    // The model sentence is still playing when another take has been recognised.
    const take = { audio_url: 'take', result: { offline: '' } };
    // No recording begins here, so the model sentence has to be stopped by the verdict itself.
    await act(async () => mockMic.onRecordingComplete?.(take));
    expect(heard()).toEqual(['take']);
  });

  it('shows the words that were heard only if the server wants that', async () => {
    await open('FLEXIBLE_PHRASE', tea);
    await say('green tea');
    expect(screen.queryByText('Green tea')).toBeNull();
    // The flag is read at each verdict, so the change applies from the next answer without a new
    // render of the lesson.
    GlobalVariable.asrOffline = true;
    await say('green tea');
    screen.getByText('Green tea');
  });
});

describe('a phrase in a conversation', () => {
  // The rows sit at the limits of the bands. Eight words make 80, which passes but isn't saved as
  // right. "<xd>" must not count as a word, or ten right words would be ten of eleven and never
  // perfect.
  it.each([
    [4, 'Cố lên nhé', false, false],
    [5, 'Cố lên nhé, sắp chính xác rồi', false, false],
    [8, 'Xuất sắc', true, false],
    [10, 'Thật là xuất sắc', true, true],
  ])('responds to %p right words of ten with %p', async (count, toast, isPass, is_right_answer) => {
    const { saves } = await open('LEARNING_PHRASE_QNA', { sentence_en: `${TEN} <xd>` });
    await say(TEN.slice(0, count * 2));
    screen.getByText(toast);
    const sound = isPass ? Sounds.correct_answer : Sounds.xylophone_fail;
    expect(playSound).toHaveBeenCalledWith(sound, expect.anything());
    expect(button('Next') !== null).toBe(isPass);
    expect(saves()).toMatchObject([{ is_right_answer }]);
  });

  it('plays the conversation and the model answer, but nothing during a recording', async () => {
    await open('LEARNING_PHRASE_QNA', {
      intro_audio: 'intro',
      messages: [
        { type: 'text', owner: 'lumora', content: 'Hi' },
        { type: 'text', owner: 'lumora', content: 'Tea?', audio: 'question' },
      ],
      sentence_en: 'Yes',
      sentence_audio: 'model',
    });
    await endSound();
    // "Hi" has no audio, so the sequence goes from the intro straight to the second message.
    expect(heard()).toEqual(['question']);
    await endSound();
    expect(heard()).toEqual(['model']);

    await record(true);
    await press(/Tea\?/);
    expect(heard()).toEqual([]);
    // Bubbles sound through playSound and the opening through MediaPlayer, so both have to be
    // checked for silence.
    expect(playSound).not.toHaveBeenCalled();
    await record(false);
    await press(/Tea\?/);
    expect(playSound).toHaveBeenCalledWith({ uri: 'question' }, expect.anything());
  });

  it('lets a tapped bubble interrupt the conversation, and plays the model answer afterwards', async () => {
    await open('LEARNING_PHRASE_QNA', {
      intro_audio: 'intro',
      messages: [{ type: 'text', content: 'Tea?', audio: 'question' }],
      sentence_en: 'Yes',
      sentence_audio: 'model',
    });
    // The first tap interrupts the intro and queues the model answer. The second restarts the
    // question and must neither lose nor double that queue.
    await press(/Tea\?/);
    await press(/Tea\?/);
    expect(heard()).toEqual([]);
    const voices = () => jest.mocked(playSound).mock.calls.map(([source]) => source);
    const endVoice = () =>
      act(async () => jest.mocked(playSound).mock.lastCall?.[1]?.onEnd?.(false));
    // The first end starts the model answer. The second ends it, and nothing may follow.
    await endVoice();
    await endVoice();
    expect(voices()).toEqual([{ uri: 'question' }, { uri: 'question' }, { uri: 'model' }]);
  });

  // The mask is matched to the answer word by word, so a line break or a no-break space must not
  // shift it: "_" has to fall on "hot".
  it.each(['Yes <xd> _ tea', 'Yes\u00a0 _ tea'])(
    'hides the word that is replaced by "_" in %p',
    async (sentence_hide) => {
      await open('LEARNING_PHRASE_QNA', { sentence_en: 'Yes <xd> hot tea', sentence_hide });
      screen.getByText('tea');
      expect(screen.queryByText('hot')).toBeNull();
    },
  );
});

it.each([
  ['FLEXIBLE_PHRASE', 2000],
  ['LEARNING_PHRASE_QNA', 3000],
  ['EXTEND_IDEA_QNA', 3000],
] as const)('shows the hint of %s for %p ms', async (type, time) => {
  // The data has the fields of all three types, so one object serves each row.
  await open(type, { sentence_en: 'Hot tea', sentence_hide: 'Hot _', sentences: ['Hot tea'] });
  await press('Gợi ý');
  // Checks both sides of the limit: still visible 100 ms before the end, gone at the end.
  await pass(time - 100);
  screen.getByText('tea');
  await pass(100);
  expect(screen.queryByText('tea')).toBeNull();
});

it.each(['FLEXIBLE_PHRASE', 'LEARNING_PHRASE_QNA', 'EXTEND_IDEA_QNA'] as const)(
  'offers the next question if a %s has no sentence',
  async (type) => {
    await open(type, {});
    await press('Câu tiếp theo');
    expect(onNext).toHaveBeenCalledTimes(1);
  },
);

it('starts the intro of an idea without a press, and shows the button "Đã hiểu" at the end', async () => {
  await open('INSTRUCTION_EXTEND_IDEA', { audio_title_1: 'one', audio_title_2: 'two' });
  expect(screen.queryByText('Mô tả vấn đề')).toBeNull();
  await pass(2000);
  screen.getByText('Mô tả vấn đề');

  const sounds = [];
  // Each part waits for a press and the delay after it. The third part has no sound, hence the
  // empty list.
  for (let presses = 0; presses < 3; presses += 1) {
    expect(button('Đã hiểu')).toBeNull();
    sounds.push(heard());
    await press('Xem tiếp');
    await pass(1000);
  }
  expect(sounds).toEqual([['one'], ['two'], []]);
  screen.getByText('It makes me ...');
  expect(button('Xem tiếp')).toBeNull();
  await press('Đã hiểu');
  // One call without arguments, unlike the phrase steps, which pass on a result.
  expect(onNext.mock.calls).toEqual([[]]);
});

describe('the chat about an idea', () => {
  // Three replies to wrong answers and one to a right one, so a fourth answer finds no further
  // "Again".
  const replies = {
    false_replies: [1, 2, 3].map((n) => ({ text: `Again ${n}`, audio: `again-${n}` })),
    true_replies: [{ text: 'Well done', audio: 'done' }],
  };
  const idea = { ...replies, sentences: ['Drink <hide>tea</hide>'], linking_word: 'now' };
  // Masked words are images whose label shows the visible letters, with "_" for each of the
  // others.
  const masked = () => screen.queryAllByRole('img').map(({ props }) => props['aria-label']);

  it('shows more letters after each wrong answer, and ends after the fourth answer', async () => {
    const { saves, sent } = await open('EXTEND_IDEA_QNA', idea, true);
    const masks = [];
    // undefined is a failed upload, which counts as a wrong answer and also reveals more letters.
    for (const text of ['One', undefined, 'Three']) {
      masks.push(masked().join(' '));
      await say(text);
      await pass(1000);
    }
    // First no letters, then the outer two of "Drink", then one of the three inside. The word in
    // <hide> stays fully masked.
    expect(masks).toEqual([
      '_____ ___',
      'D___k ___',
      expect.stringMatching(/^D(r__|_i_|__n)k ___$/),
    ]);
    screen.getByText('one');
    screen.getByText('three');
    await pass(1000);
    expect(heard()).toEqual(['again-3']);

    // Only one of the two words is right, so it is the number of answers that ends the chat here.
    await say('tea');
    expect([colorOf('Drink'), colorOf('tea')]).toEqual([CommonColors.text6, CommonColors.green]);
    expect(button('HOÀN THÀNH')).toBeNull();
    await pass(1000);
    screen.getByText('Well done');
    // message_url is the tutor's reply before the answer, so the first save has none and the
    // second has 'again-1'.
    expect(saves()).toMatchObject([
      { message: 'one', message_url: undefined, lesson_detail_id: 3, lesson_turn_play: 7 },
      { message: undefined, message_url: 'again-1' },
      { message: 'three', message_url: 'again-2' },
      { message: 'tea', message_url: 'again-3', is_right_answer: false },
    ]);
    // The step was opened as the last one, so its end also reports the lesson, once.
    expect(sent(updateLessonLearn)).toEqual([{ data: { lesson_id: 101 } }]);
    await press('HOÀN THÀNH');
    expect(onNext.mock.calls).toEqual([[]]);
  });

  // The tutor is content with 7 of 10 words, but only 8 are saved as right. Without sentences the
  // chat goes on, yet the answer isn't saved as right.
  it.each([
    [[TEN], 6, 'Again 1', false],
    [[TEN], 7, 'Well done', false],
    [[TEN], 8, 'Well done', true],
    [[], 8, 'Well done', false],
  ])(
    'with the sentences %p, replies to an answer of %p words with %p',
    async (sentences, count, reply, is_right_answer) => {
      const { saves } = await open('EXTEND_IDEA_QNA', { ...replies, sentences });
      await say(TEN.slice(0, count * 2));
      await pass(1000);
      screen.getByText(reply);
      expect(button('TIẾP TỤC') !== null).toBe(reply === 'Well done');
      expect(saves()).toMatchObject([{ is_right_answer }]);
    },
  );

  it('marks a word as said even if only a part of it was hidden', async () => {
    // "works." is drawn in two pieces, and both must take the colour of the whole word.
    await open('EXTEND_IDEA_QNA', { ...replies, sentences: ['She <hide>work</hide>s.'] });
    await say('she works');
    await pass(1000);
    expect(['She', 'work', 's.'].map(colorOf)).toEqual(Array(3).fill(CommonColors.green));
  });

  it('scores an answer once the hint is hidden, and plays no reply during the next recording', async () => {
    const { saves } = await open('EXTEND_IDEA_QNA', idea);
    await press('Gợi ý');
    await say('Coffee');
    expect(saves()).toEqual([]);
    // The recording begins before the answer is scored, so the reply arrives while the learner
    // speaks.
    await record(true);
    await pass(2500);
    expect(saves()).toMatchObject([{ message: 'coffee' }]);
    screen.getByText('coffee');
    screen.getByText('Again 1');
    await record(false);
    // The reply's sound is dropped, not postponed to the end of the recording.
    expect(heard()).toEqual([]);
  });

  it('requests a translation until it gets one, and then keeps it', async () => {
    const messages = [{ type: 'text', owner: 'lumora', content: 'Hi. Tea?', translate: true }];
    const { sent, fail, answer } = await open('EXTEND_IDEA_QNA', { ...idea, messages });
    await press('Dịch');
    expect(button('Dịch')).toBeDisabled();
    // After a failure the button must work again, and the next press sends a second request.
    fail(ggTranslate);
    await press('Dịch');
    answer(ggTranslate, { sentences: [{ trans: 'Chào.' }, { trans: 'Trà nhé?' }] });
    screen.getByText('Chào. Trà nhé?');

    await press('Dịch');
    expect(screen.queryByText('Chào. Trà nhé?')).toBeNull();
    await press('Dịch');
    screen.getByText('Chào. Trà nhé?');
    // One failed and one answered request. Hiding and showing the text again sends no third.
    expect(sent(ggTranslate)).toHaveLength(2);
  });
});
