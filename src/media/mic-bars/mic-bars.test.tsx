/*
 * Presses the mic of both bars and checks what their callers are told. The permission check and
 * `SpeechRecognitionWave` are mocked, so no sound is recorded: the mock draws the bar's own button
 * and notes the module it was asked to record for. `SpeechRecognitionOffline` is real, because its
 * giving up is what the second test is about.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { GlobalMicV2 } from './GlobalMicV2';
import { StudyGlobalMicV2 } from './StudyGlobalMicV2';

/**
 * The `mock` prefix is required: Jest moves `jest.mock` above the imports and rejects factories
 * that use other outside variables.
 */
const mockTurns: string[] = [];
const mockStop = jest.fn();
jest.mock('../microphone/permission', () => ({
  useRequestPermission: () => ({ handleCheckPermissionBeforeRecord: (go: () => void) => go() }),
}));
jest.mock('../speech/SpeechRecognitionWave', () => ({
  SpeechRecognitionWave: ({
    isRecording,
    useForModule = 'plain',
    customRender,
  }: {
    isRecording: boolean;
    useForModule?: string;
    customRender: (operations: { stopRecording: () => void }) => React.ReactNode;
  }) => {
    // Adds an entry on each render while recording, not once per recording.
    if (isRecording) mockTurns.push(useForModule);
    return customRender({ stopRecording: mockStop });
  },
}));

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the mock keeps pushing to this same array.
  mockTurns.length = 0;
  mockStop.mockClear();
});
afterEach(() => jest.useRealTimers());

const mic = () => screen.getByLabelText('mic-test');
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('reports several quick presses once, and disables the next button while recording', () => {
  const onMicPress = jest.fn();
  const nextPress = jest.fn();
  const bar = (isRecording: boolean) => (
    <GlobalMicV2
      isRecording={isRecording}
      onMicPress={onMicPress}
      dataForGrading={{ text: 'hello' }}
      showNextButton
      nextPress={nextPress}
    />
  );
  render(bar(false));
  fireEvent.press(mic());
  // The second press comes 200 ms after the first, soon enough to be dropped as a repeat.
  pass(200);
  fireEvent.press(mic());
  expect(onMicPress.mock.calls).toEqual([[mockStop]]);

  screen.rerender(bar(true));
  fireEvent.press(screen.getByText('TIẾP TỤC'));
  expect(nextPress).not.toHaveBeenCalled();
  expect(mockTurns).toEqual(['learning-card']);
});

it('switches to the server at once when the device cannot recognise speech', () => {
  const presses: unknown[] = [];
  function Step() {
    const [isRecording, setRecording] = useState(false);
    return (
      <StudyGlobalMicV2
        speechOffline
        isRecording={isRecording}
        onMicPress={(stop) => {
          presses.push(stop);
          setRecording(true);
        }}
      />
    );
  }
  render(<Step />);
  fireEvent.press(mic());
  // The learner's press brings the device recogniser's stop function. That recogniser then fails
  // as soon as `isRecording` is true, and the bar calls again with nothing.
  expect(presses).toEqual([expect.any(Function), undefined]);
  // The number of renders doesn't matter here, only that the server's recogniser was recording.
  expect(mockTurns.length).toBeGreaterThan(0);
});

it('shows nothing if `version` is 1.0.1', () => {
  render(<GlobalMicV2 isRecording={false} version="1.0.1" />);
  expect(screen.toJSON()).toBeNull();
});
