/*
 * Runs the conversation drill on fake timers, with the microphone and the error toast mocked. The
 * mocked microphone keeps its latest props in `mockMic`, so that a test can play the learner by
 * calling them, and logs in `mockShown` what the drill asks it to display. Sounds are driven by
 * hand too: a test looks up the player that isn't paused and reports its progress, end or failure.
 * The log, the toast mock and the clock are set up again before each test.
 */
import { act, screen } from '@testing-library/react-native';

import { pass } from '#/components/testing/render-in-host';
import { showError } from '#/components/toasts/toast-facade';
import { press } from '#/features/lessons/lesson-base/render-lesson';
import { players, renderStep } from '#/features/study/media-steps/render-step';
import type { StudyStepProps } from '#/features/study/study-lessons/step';

import type { ReflexData, ReflexMessage } from '../content';
import type { StreamingMicComponent } from '../mic/StreamingMicComponent';
import { ClusterReflection } from './ClusterReflection';

jest.mock('#/components/toasts/toast-facade', () => ({ showError: jest.fn() }));

/**
 * Picks the variant of the props in which speech is recognised offline, so that `handleSend` takes
 * a result with an `offline` text.
 */
type MicProps = Extract<Parameters<typeof StreamingMicComponent>[0], { speechOffline: true }>;
/**
 * The prefix `mock` is required: Jest moves `jest.mock` above the imports and lets its factory use
 * outer variables only if they are named like this.
 */
let mockMic: MicProps;
const mockShown: string[] = [];
jest.mock('../mic/StreamingMicComponent', () => ({
  StreamingMicComponent: function Mic(props: MicProps) {
    mockMic = props;
    const ignore = () => {};
    // React is required here because the factory must not refer to imports of the file.
    jest.requireActual<typeof import('react')>('react').useImperativeHandle(props.ref, () => ({
      // Only showing the guide is logged, not hiding it.
      handleShowGuide: (isShown) => isShown && mockShown.push('guide'),
      handleShowContentRight: () => mockShown.push('right'),
      handleShowContentTryAgain: ignore,
      handleShowContentTryAgainV2: ignore,
      handleShowContentLearnAgain: ignore,
      handleShowCustomContent: (content) => mockShown.push(content?.text ?? ''),
    }));
    return null;
  },
}));

/**
 * `more` is spread last, so it can add a sound or override the other fields.
 */
const heard = (content_en: string, more?: ReflexMessage) => ({ type: 'text', content_en, ...more });
const said = (true_answer: string): ReflexMessage => ({
  type: 'text',
  owner: 'user',
  tip: 'Gọi trà',
  audio: 'model.mp3',
  content_en: '___',
  true_answer,
});

function open(messages: ReflexMessage[], word_mapping?: ReflexData['word_mapping']) {
  const onNext = jest.fn();
  const step = { data: { data: { messages, word_mapping } }, onNext };
  renderStep(<ClusterReflection {...(step as unknown as StudyStepProps<ReflexData>)} />);
  return onNext;
}

/** Plays one attempt. Without a text, it ends without a result. */
function take(offline?: string) {
  // Each step reads `mockMic` anew, because a render in between replaces the props. The result is
  // sent before the attempt ends.
  act(() => mockMic.onMicPressCustom?.());
  if (offline !== undefined) {
    act(() => mockMic.handleSend({ audio_url: null, result: { offline } }));
  }
  act(() => mockMic.onAttemptEnd?.());
}
/**
 * Matches only the start, since a message may go on after the given word. The text becomes a
 * pattern, so special characters in it would need escaping.
 */
const isInSight = (text: string) => screen.queryByText(new RegExp(`^${text}`)) !== null;
const sound = () => players().find(({ paused }) => !paused);

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(showError).mockClear();
  // Empties the array in place, because the mock writes to this same array.
  mockShown.length = 0;
});
afterEach(() => jest.useRealTimers());

it('continues after three failed tries at a message', () => {
  open([said('Tea for two, please.'), heard('Here you are.')]);
  // 999 + 1 ms adds up to `MIC_DELAY`, so this checks both sides of the moment at which the
  // microphone opens.
  pass(999);
  expect(mockMic.isDisable).toBe(true);
  pass(1);
  expect(mockMic.isDisable).toBe(false);

  // Saying the same words again counts as another try.
  take('coffee for');
  // Only "for" occurs in the answer: 1 of 4 words is 25 percent, below the pass mark of 60. The
  // microphone stays open until the third try, which reaches `MOST_TRIES`.
  take('coffee for');
  expect(mockMic.isDisable).toBe(false);
  take('coffee for');
  expect(mockShown).toEqual([
    'guide',
    'Chưa đúng rồi! Thử lại bạn nhé!',
    'Thử lại lần nữa xem sao!',
    'Học lại sau bạn nhé!',
  ]);
  expect(mockMic.isDisable).toBe(true);
  // The next message is due 2000 ms after the last verdict, not a millisecond earlier.
  pass(1999);
  expect(isInSight('Here')).toBe(false);
  pass(1);
  expect(isInSight('Here')).toBe(true);
});

/**
 * The wrong answers in the table get the second comfort, not the first, because the silent take
 * before them has already used up one try.
 */
const SECOND_COMFORT = 'Thử lại lần nữa xem sao!';

// A take passes from 60 percent on, in any word order: "a green cup" has 3 of 5 words and just
// passes, while "a cup" has 2 of 5. With the mapping, "2 coffees" reaches 1 of 2. The text "..."
// isn't blank, so it is judged as a wrong answer and not as silence.
it.each<[string, string, ReflexData['word_mapping'], string]>([
  ['I like tea.', 'I drink Tea.', undefined, 'right'],
  ['A cup of green tea', 'a green cup', undefined, 'right'],
  ['A cup of green tea', 'a cup', undefined, SECOND_COMFORT],
  // A dash doesn't count as a word.
  ['Yes – I do !', 'I do', undefined, 'right'],
  ['Two teas', '2 coffees', { 2: 'Two' }, SECOND_COMFORT],
  ['Two teas', '2 teas', { 2: 'Two' }, 'right'],
  ['Two teas', '...', undefined, SECOND_COMFORT],
])('for the answer %p, responds to %p (mapping %p) with %p', (answer, text, mapping, verdict) => {
  open([said(answer)], mapping);
  pass(1000);
  // Silence counts as a try. A toast says that nothing was heard, but there is no verdict.
  take('');
  expect(mockShown).toEqual(['guide']);
  expect(showError).toHaveBeenCalledTimes(1);
  take(text);
  expect(showError).toHaveBeenCalledTimes(1);
  expect(mockShown.at(-1)).toBe(verdict);
});

it("plays one message after another, and doesn't get stuck at those without a sound or content", () => {
  open([
    heard('One', { audio: 'one.mp3' }),
    { type: 'sticker' },
    heard('Two'),
    heard('Three', { audio: 'three.mp3' }),
    heard('Four', { audio: 'four.mp3' }),
    said('Five'),
  ]);
  expect(isInSight('Two')).toBe(false);
  // Once a sound has made progress, only its end or failure may lead on, however long it takes.
  act(() => sound()?.onProgress?.({ currentTime: 1 }));
  pass(60_000);
  expect(isInSight('Two')).toBe(false);
  act(() => sound()?.onEnd?.());
  expect(isInSight('Three')).toBe(true);
  act(() => sound()?.onError?.({ message: '404' }));
  pass(0);
  expect(isInSight('Four')).toBe(true);
  // The fourth sound never reports progress, so the drill gives up waiting for it after 3000 ms.
  pass(2999);
  expect(isInSight('___')).toBe(false);
  pass(1);
  expect(isInSight('___')).toBe(true);
  // The late sound is still heard, unless the learner speaks first.
  expect(sound()?.source).toEqual({ uri: 'four.mp3' });
  act(() => mockMic.onMicPressCustom?.());
  expect(sound()).toBeUndefined();
});

it('waits for a picture, but not forever', () => {
  open([{ type: 'image', content_en: 'slow.png' }, heard('One')]);
  // The picture never reports that it has loaded. At 7999 + 1500 = 9499 ms the next message must
  // still be missing, since `PICTURE_TIME` is added after the wait for the picture.
  pass(7999);
  pass(1500);
  expect(isInSight('One')).toBe(false);
  pass(1500);
  expect(isInSight('One')).toBe(true);
});

it('enables the speaker buttons and "Tiếp tục" again after an attempt without a result', () => {
  const onNext = open([said('Tea')]);
  pass(1000);
  press('Nghe mẫu');
  expect(sound()?.source).toEqual({ uri: 'model.mp3' });
  act(() => mockMic.onMicPressCustom?.());
  expect(sound()).toBeUndefined();
  expect(screen.getByRole('button', { name: 'Tiếp tục' })).toBeDisabled();
  act(() => mockMic.onAttemptEnd?.());
  press('Nghe mẫu');
  expect(sound()).toBeDefined();
  press('Tiếp tục');
  expect(onNext).toHaveBeenCalledTimes(1);
});

it('offers the next question if none of the messages can be played', () => {
  // `taskOf` has no task for this file, so the conversation has no messages left.
  const onNext = open([{ type: 'image', content_en: 'picture.tiff' }]);
  press('Câu tiếp theo');
  expect(onNext).toHaveBeenCalledTimes(1);
});
