/*
 * Tests that a learner who can't be heard or gets no answer isn't stuck in a talk. The same
 * helpers run very different talks: `open` sets the microphone permission and renders one, `speak`
 * records a take, and `canPass` looks for the skip button. The server is a mocked `transmit` that
 * answers from `replies`, so each test must set `replies` before it opens a talk. Time is faked,
 * which means that nothing proceeds without `wait`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps, ReactNode } from 'react';

import { renderRoute, wait } from '#/components/testing/render-route';
import { SCREEN_NAME } from '#/constants/route-names';
import { LessonSteps } from '#/features/lessons/lesson-base/LessonSteps';
import AITalkingScreen from '#/features/talks/ai-tutor/talks/AITalkingScreen';
import RiveAITalkingScreen from '#/features/talks/character-talk/RiveAITalkingScreen';
import rolePlay from '#/features/talks/chunking-steps/spoken/steps';
import { FreeTalkScreen } from '#/features/talks/free-talk/FreeTalkScreen';
import freeTalk from '#/features/talks/free-talk/steps';
import { PracticeListeningScreen } from '#/features/talks/guided-practice/listening/PracticeListeningScreen';
import type { PracticePageProps } from '#/features/talks/guided-practice/page';
import { PracticeReflexScreen } from '#/features/talks/guided-practice/reflex/PracticeReflexScreen';
import ProduceVideoScreen from '#/features/talks/video-talk/lesson/ProduceVideoScreen';
import { FooterFinishTask } from '#/features/talks/voice-chat/frame/FooterFinishTask';
import { onUpdateStatusPermissionMic } from '#/media/microphone/actions';
import { fake } from '#/media/microphone/fake-microphone';
import { micPermissionReducer } from '#/media/microphone/slice';
import { noteTake } from '#/media/microphone/unheard';
import type { PermissionStatus } from '#/platform/microphone/mic-permission';
import { MediaPlayer } from '#/platform/playback/media-player';
import { sent } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { flagSlices } from '#/store/flags';
import { startStore, store } from '#/store/store';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/media/players/fetch-video', () => ({ fetchVideo: async (film: string) => film }));
// Replaces the recorder with the fake that the tests import as `fake`, so that `fake.say` reaches
// the recorder the talks use.
jest.mock('#/platform/microphone/microphone', () =>
  jest.requireActual('#/media/microphone/fake-microphone'),
);
jest.mock('#/platform/microphone/microphone-files', () => ({
  keepRecording: async () => 'take.wav',
  dropRecording() {},
}));
jest.mock('#/platform/files/form-file', () => ({ addFile: async () => {} }));

/**
 * Shared by all talks as their way on, whether as `onNext`, `handleNext`, `toNextModule` or the
 * `onPass` of the lesson. One mock can therefore tell whether any of them was passed.
 */
const onNext = jest.fn();
/**
 * The casts allow props with just the fields these tests need.
 */
const step = { onNext, data: { data: {} } } as unknown as ComponentProps<typeof rolePlay.ROLE_PLAY>;
const page = { handleNext: onNext } as unknown as PracticePageProps<object>;
const question = { type: 'MIX_LISTEN_SPEAK', data: { question: 'Tea?' } } as const;

/**
 * Surrounds a talk with the lesson's frame, whose `onPass` is the mock. The talk without this
 * frame is the case that can't be skipped.
 */
const inLesson = (talk: ReactNode) => () => (
  <LessonSteps stepKey={0} place={0} onSkip={() => {}} onPass={onNext}>
    {talk}
  </LessonSteps>
);
/**
 * The keys become part of the test names, and `open` accepts no others. Talks that are whole
 * screens take their data from the route's params, the rest from props.
 */
const talks = {
  'a free talk': inLesson(<freeTalk.MINI_PRODUCE {...step} />),
  'a free talk without a lesson': () => (
    <FreeTalkScreen toNextModule={onNext} learnAgain={onNext} />
  ),
  'a role-play': inLesson(<rolePlay.ROLE_PLAY {...step} />),
  'a talk of guided practice': () => <PracticeReflexScreen {...page} data={{}} />,
  'a listening exercise': () => (
    <PracticeListeningScreen {...page} data={{ activity: [question] }} />
  ),
  'a filmed talk': ProduceVideoScreen,
  "a world's talk": RiveAITalkingScreen,
  "a tutor's talk": AITalkingScreen,
};

/**
 * The line's film runs from 0 to 1, which matches the progress reported in the test of two takes.
 */
const line = { conversation_text: 'Tea?', message_video_start_time: 0, message_video_end_time: 1 };
/** Opens the talks and recognises the learner's words, but contains no answer to them. */
const UNANSWERED: Record<string, unknown> = {
  init_conversation: { content: { conversation_messages: [line] } },
  conversation: { messages: [{ content: { text: 'Tea?' } }] },
  ai_conversation: { conversation_id: 5, messages: [{ content: 'Tea?' }] },
  asr_en: { audio_script: 'tea' },
  text_answer: 'tea',
  chat_audio: { content: 'tea' },
};

/** The data of the server's replies, keyed by the last part of the path. All other requests fail. */
let replies: typeof UNANSWERED;

// Returns the result of `startStore`, so Jest waits if it is a promise. The four stub slices hold
// constant state, while the microphone's permission has its real reducer because `open` changes
// it.
beforeAll(() => {
  const others = {
    user: () => ({}),
    level: () => ({ learning_by_choice_ab_type: 'B' }),
    learningChoice: () => ({}),
    setting: () => ({}),
  };
  const slices: object = { ...flagSlices, ...others, micPermission: micPermissionReducer };
  return startStore([{ slices }]);
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  onNext.mockClear();
  noteTake(true);
  // Looks up the last part of the path: a URL ending in `bot_assistant/chat_audio` is answered
  // with `replies.chat_audio`. A key that isn't listed gives a 500, which is how an answer fails
  // while the opening and the recognition succeed.
  jest.mocked(transmit).mockImplementation(async ({ url }) => {
    const data = replies[new URL(url).pathname.split('/').at(-1)!];
    return data
      ? { status: 200, headers: {}, data: { status: 200, data } }
      : { status: 500, headers: {}, data: {}, problem: 'SERVER_ERROR' };
  });
});
afterEach(() => jest.useRealTimers());

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
/**
 * Uses `queryByRole`, because a missing button is an expected result here and `getByRole` would
 * throw.
 */
const canPass = () => !!screen.queryByRole('button', { name: 'Bỏ qua' });

/**
 * Records one complete take. The sound has to come between the two presses, after the recorder has
 * had time to start, and the last wait leaves room for the upload and the failing answer.
 */
async function speak() {
  press('Ghi âm');
  await wait(600);
  act(() => fake.say(1));
  press('Dừng ghi âm');
  await wait(5000);
}

/**
 * The default params serve the filmed talk, which reads its video from the route. The tutor's talk
 * passes its own.
 */
async function open(
  talk: keyof typeof talks,
  permissionStatusMic: PermissionStatus,
  params: object = { data: { data: { video_url: 'film.mp4' } }, toNextModule: onNext },
) {
  // Set before rendering, so the talk finds the permission already decided when it mounts.
  store.dispatch(onUpdateStatusPermissionMic({ data: { permissionStatusMic } }));
  renderRoute(SCREEN_NAME.PRODUCE_VIDEO_SCREEN, talks[talk], params);
  await wait();
}

it.each([
  ['a free talk', true],
  ['a free talk without a lesson', false],
  ['a role-play', true],
  ['a talk of guided practice', true],
  ['a filmed talk', true],
] as const)(
  'without a microphone, %s can be skipped while it opens, and after that has failed: %s',
  async (talk, isStep) => {
    // With no replies at all, even the request that opens the talk fails.
    replies = {};
    await open(talk, 'blocked');
    expect(canPass()).toBe(isStep);
    // Leaves time for the opening to fail for good, after which the retry button must be there.
    await wait(10_000);
    expect(screen.getByRole('button', { name: 'Thử lại' })).toBeOnTheScreen();
    expect(canPass()).toBe(isStep);
    if (isStep) press('Bỏ qua');
    // Pressing skip must move on exactly once. Without a lesson there is nothing to press, so the
    // mock stays untouched.
    expect(onNext).toHaveBeenCalledTimes(isStep ? 1 : 0);
  },
);

it.each([
  'a free talk',
  'a talk of guided practice',
  'a listening exercise',
  'a filmed talk',
  "a world's talk",
] as const)('%s can be skipped after two takes that got no answer', async (talk) => {
  replies = UNANSWERED;
  await open(talk, 'granted');
  // Only some talks have a film. For the others `film` is undefined and the next two steps do
  // nothing.
  const film = screen.UNSAFE_queryByType(MediaPlayer)?.props;
  act(() => film?.onReadyForDisplay());
  // Moves the film to second 1, the end of its only line, because no real player reports progress
  // here.
  act(() => film?.onProgress({ currentTime: 1 }));
  await wait(4000);
  // The first round checks that one unanswered take isn't enough, the second that two are.
  for (const isSecond of [false, true]) {
    await speak();
    expect(canPass()).toBe(isSecond);
  }
});

// Passes the plan's flag in the params and ends the talk through its footer. What matters is the
// request that reports the end, not a screen.
it("a tutor's talk in the learner's own plan counts, even if two failed takes have ended it", async () => {
  replies = UNANSWERED;
  await open("a tutor's talk", 'granted', { id: 3, fromLearningChoice: true });
  await wait(4000);
  for (let turn = 0; turn < 2; turn++) await speak();

  // Calls the footer's handler directly instead of pressing its button.
  act(() => screen.UNSAFE_getByType(FooterFinishTask).props.onFinish());
  await wait(1000);
  // The summary has no entry in `UNANSWERED`, so its reply is a failure. The test checks what was
  // sent: the conversation's id 5 from the opening reply, and the mark of an active ending.
  const counted = sent().find(({ what }) => what.endsWith('ai_conversation/summary'));
  expect(counted?.body).toMatchObject({ conversation_id: 5, is_active_ending: true });
});
