/*
 * Drives the wrapped buttons of `mic-set` without a microphone, a store or a server. A fake
 * `MicComponent` draws nothing and keeps its latest props in `mockButton`, so a test plays a
 * recording by calling those callbacks. The upload then ends in `mockDispatch`, which only notes
 * the action. `sent` reads the last action back, and the test answers it by calling `onSuccess`,
 * `onFail` or `onReplaced` from its payload.
 */
import type { UnknownAction } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';

import { showError } from '#/components/toasts/toast-facade';
import { recordingSize } from '#/platform/microphone/microphone-files';
import type { RequestPayload } from '#/store/answer';

import {
  MicASRWithStatusToast,
  MicGetTextToast,
  MicPracticeFlex,
  MicSpeakWithStatusToast,
  MicToast,
} from './mic-set';
import type { MicProps } from './MicComponent';

/**
 * Jest lifts `jest.mock` calls above the imports and lets their factories use outer variables only
 * if the names begin with `mock`. This one is read when `useDispatch` is called, by which time it
 * has its value.
 */
const mockDispatch = jest.fn<void, [UnknownAction]>();
jest.mock('react-redux', () => ({ useDispatch: () => mockDispatch }));
jest.mock('#/components/toasts/toast-facade');
jest.mock('#/platform/microphone/microphone-files');
jest.mock('#/platform/files/form-file', () => ({
  // Joins address and name into one string, so that a form check covers both, as in 'file as
  // micrecord.wav'.
  addFile: async (form: FormData, field: string, { uri, name }: Record<string, string>) =>
    form.append(field, `${uri} as ${name}`),
}));

let mockButton: MicProps;
jest.mock('./MicComponent', () => ({
  MicComponent: (props: MicProps) => {
    // Each render replaces the props, so read `mockButton` afresh after an `act`. A saved copy
    // would hold old callbacks and an old `isDisabled`.
    mockButton = props;
    return null;
  },
}));

const WAITING = 'Đang xử lý dữ liệu, bạn chờ chút nha ^^';

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` forgets calls but keeps return values, so the 9999 of one test would otherwise
  // reach the next.
  jest.mocked(recordingSize).mockResolvedValue(10_000);
});

/**
 * The callback returns the promise of the upload, so `act` waits until the form is packed and
 * dispatched.
 */
const finishRecording = () => act(async () => mockButton.onRecordingComplete?.('file'));
const setRecording = (isOn: boolean) => act(() => mockButton.onStatusRecordingChange?.(isOn));

/** The last request, with its form as a plain object. */
function sent() {
  const { type, payload } = mockDispatch.mock.lastCall![0];
  const { data, ...callbacks } = payload as Required<RequestPayload<FormData>>;
  const parts = data as unknown as Iterable<[string, string]>;
  return { type, form: Object.fromEntries(parts), ...callbacks };
}

describe('the scoring button', () => {
  const onRecordingComplete = jest.fn();
  const onRecordingFail = jest.fn();
  // The caller's `isDisabled` and `timeAutoStop` are there to be overridden: the wrapper sets both
  // itself, after spreading the props. The odd spaces in `word` should be gone from the form.
  const show = () =>
    render(
      <MicSpeakWithStatusToast
        word={'How\u00a0are  you now '}
        isDisabled
        timeAutoStop={1}
        onRecordingComplete={onRecordingComplete}
        onRecordingFail={onRecordingFail}
      />,
    );

  it('sends the recording and is busy until the score comes', async () => {
    show();
    expect(mockButton).toMatchObject({ isDisabled: false, timeAutoStop: 5000 });
    setRecording(true);
    screen.getByText('Đang thu...');
    setRecording(false);
    await finishRecording();
    expect(mockButton.isDisabled).toBe(true);
    screen.getByText(WAITING);
    expect(sent()).toMatchObject({
      type: 'CHECK_SPEAK',
      form: { 'text-refs': 'How are you now', 'audio-file': 'file as micrecord.wav' },
    });

    const score = { total_score: 0.8 };
    act(() => sent().onSuccess(score));
    expect(onRecordingComplete).toHaveBeenCalledWith(score);
    expect(mockButton.isDisabled).toBe(false);
    expect(screen.queryByText(WAITING)).toBeNull();
  });

  it('refuses a recording under 10,000 bytes before it is sent', async () => {
    // 9999 * 0.001 is 9.999, just under the limit, while the usual 10,000 gives 10 and passes.
    jest.mocked(recordingSize).mockResolvedValue(9999);
    show();
    await finishRecording();
    expect(showError).toHaveBeenCalledWith({ title: 'Bạn nói ngắn quá mình chưa kịp ghi âm 🥲' });
    expect(mockDispatch).not.toHaveBeenCalled();
    expect(mockButton.isDisabled).toBe(false);
  });

  it("passes on the reply that says that today's checks are used up", async () => {
    show();
    await finishRecording();
    const record = { status: 429 };
    act(() => sent().onFail({ ...record, response: record } as never));
    expect(onRecordingFail).toHaveBeenCalledWith(record);
    expect(mockButton.isDisabled).toBe(false);
  });

  it.each(['score', 'failure'])(
    'waits for the %s before it handles a press of "Next"',
    async (outcome) => {
      const told: string[] = [];
      render(
        <MicSpeakWithStatusToast
          onRecordingComplete={() => told.push('score')}
          onRecordingFail={() => told.push('failure')}
          nextPress={() => told.push('next')}
        />,
      );
      await finishRecording();
      // The recording is still being judged, so this press is only remembered. It takes effect
      // once the button is no longer busy, after the outcome has been reported.
      act(() => mockButton.nextPress?.());
      expect(told).toEqual([]);
      act(() => (outcome === 'score' ? sent().onSuccess({}) : sent().onFail({})));
      expect(told).toEqual([outcome, 'next']);
    },
  );

  it('can record again after another button has sent a newer recording', async () => {
    show();
    await finishRecording();
    act(() => sent().onReplaced());
    expect(mockButton.isDisabled).toBe(false);
    expect(onRecordingFail).not.toHaveBeenCalled();
  });
});

it.each([
  [false, 'SPEECH_TO_TEXT', 'unknown'],
  [true, 'SPEECH_TO_TEXT_VI', 'unknown-vi'],
])(
  'transcribes speech (Vietnamese: %s), and reports "..." if that fails',
  async (isVi, type, unknown) => {
    // One list serves both callbacks, so that their order is checked, too.
    const heard: unknown[] = [];
    render(
      <MicASRWithStatusToast
        isVi={isVi}
        onUserMessage={(text) => heard.push(text)}
        onRecordingComplete={(result) => heard.push(result)}
      />,
    );
    await finishRecording();
    expect(sent()).toMatchObject({ type, form: { 'audio-file': 'file as test.wav' } });
    act(() => sent().onSuccess({ audio_url: 'copy', audio_script: 'hello' }));
    expect(heard).toEqual(['hello', { audio_url: 'copy', result: { offline: 'hello' } }]);

    await finishRecording();
    act(() => sent().onFail({}));
    // Skips the two entries of the success. A failure adds just one, because `onUserMessage` isn't
    // called.
    expect(heard.slice(2)).toEqual([{ audio_url: unknown, result: { offline: '...' } }]);
  },
);

it.each([
  ['a score', MicSpeakWithStatusToast],
  ['the words that were heard', MicASRWithStatusToast],
  ['the words of an answer', MicGetTextToast],
  ["the server's reply to a spoken turn", MicPracticeFlex],
])('passes %s to the latest `onRecordingComplete`', async (_, Mic) => {
  const [before, now] = [jest.fn(), jest.fn()];
  render(<Mic onRecordingComplete={before} />);
  await finishRecording();
  // The props change between the request and its answer, and `useUpload` looks up the callback
  // only when the answer arrives.
  screen.rerender(<Mic onRecordingComplete={now} />);
  act(() => sent().onSuccess({}));
  expect(before).not.toHaveBeenCalled();
  expect(now).toHaveBeenCalledTimes(1);
});

it("sends the conversation's id with each turn", async () => {
  render(<MicPracticeFlex conversationId={7} />);
  await finishRecording();
  // The message travels as JSON text inside the form, so the 7 comes back as a number.
  const message = JSON.parse(sent().form.conversation_message ?? '');
  expect(message).toEqual({ conversation_id: 7, app_v: expect.any(String) });
});

it('shows a hint during a long recording, and a waiting message until there is a result', () => {
  jest.useFakeTimers();
  render(<MicToast onRecordingSuccess={false} isDisabled />);
  expect(mockButton.isDisabled).toBe(true);
  screen.getByText(WAITING);

  setRecording(true);
  expect(screen.queryByText(WAITING)).toBeNull();
  act(() => jest.advanceTimersByTime(1999));
  screen.getByText('Đang thu...');
  act(() => jest.advanceTimersByTime(1));
  screen.getByText('Nhấn để dừng');

  setRecording(false);
  // `null` keeps the earlier state, so the message from the first `false` returns once the
  // recording is over.
  screen.rerender(<MicToast onRecordingSuccess={null} />);
  screen.getByText(WAITING);
  screen.rerender(<MicToast onRecordingSuccess />);
  expect(screen.queryByText(WAITING)).toBeNull();
  jest.useRealTimers();
});

it('reports the end of a recording when it unmounts', () => {
  const heard = jest.fn();
  render(<MicToast onRecordingSuccess={null} onStatusRecordingChange={heard} />);
  setRecording(true);
  // The fake button reports nothing when it unmounts, so the final `false` must come from
  // `withToast`.
  screen.unmount();
  expect(heard.mock.calls).toEqual([[true], [false]]);
});
