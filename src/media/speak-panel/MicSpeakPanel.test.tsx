import { act, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';

import type { CheckSpeakProps } from '../record-buttons/with-check-speak';
import { MicSpeakPanel, type MicSpeakPanelHandle } from './MicSpeakPanel';

let mockMic: CheckSpeakProps;
jest.mock('../record-buttons/mic-set', () => ({
  MicSpeakWithStatusToast: (props: CheckSpeakProps) => {
    mockMic = props;
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const report = (event: () => void) => act(event);

function show() {
  const panel = createRef<MicSpeakPanelHandle>();
  const states: boolean[] = [];
  function Step() {
    const [isRecording, setRecording] = useState(false);
    if (states.at(-1) !== isRecording) states.push(isRecording);
    return (
      <MicSpeakPanel
        ref={panel}
        word="hello"
        isRecording={isRecording}
        setRecording={setRecording}
        handleSend={() => {}}
        showNextButton
      />
    );
  }
  render(<Step />);
  return { panel, states };
}

const canGoOn = () =>
  !screen.getByRole('button', { name: 'Next' }).props.accessibilityState?.disabled;

it('keeps the step busy from the start of a recording until its score comes', () => {
  const { states } = show();
  report(() => mockMic.onStatusRecordingChange?.(true));
  expect(canGoOn()).toBe(false);
  report(() => mockMic.onStatusRecordingChange?.(false));
  report(() => mockMic.onChangeLoadingSpeak?.(true));
  pass(5000);
  expect(canGoOn()).toBe(false);
  report(() => mockMic.onRecordingComplete?.({ total_score: 1 }));
  expect(states).toEqual([false, true, false]);
});

it.each([
  ['could not begin', [false]],
  ['was too short to be sent', [false, true, false]],
])('lets the learner go on after a recording that %s', (_, [, ...uploads]) => {
  show();
  report(() => mockMic.onStatusRecordingChange?.(true));
  report(() => mockMic.onStatusRecordingChange?.(false));
  uploads.forEach((isSending) => report(() => mockMic.onChangeLoadingSpeak?.(isSending)));
  pass(100);
  expect(canGoOn()).toBe(true);
});

it('hides a result after two seconds, and while the learner is recording', () => {
  const { panel } = show();
  const praise = () => screen.queryByText('Quá xuất sắc!');
  report(() => panel.current?.handleShowContentRight(true));
  pass(1500);
  report(() => panel.current?.handleShowContentRight(true));
  report(() => mockMic.onStatusRecordingChange?.(true));
  expect(praise()).toBeNull();
  report(() => mockMic.onRecordingFail?.());
  expect(praise()).not.toBeNull();
  pass(500);
  expect(praise()).toBeNull();
});

it('shows every custom comment for its full time, even if another one was still visible', () => {
  const { panel } = show();
  const comment = () => screen.queryByText('Gần đúng rồi');
  report(() => panel.current?.handleShowCustomContent({ text: 'Gần đúng rồi' }));
  pass(1800);
  report(() => panel.current?.handleShowCustomContent({ text: 'Gần đúng rồi' }));
  pass(1900);
  expect(comment()).not.toBeNull();
  pass(100);
  expect(comment()).toBeNull();
});
