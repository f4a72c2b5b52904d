import { act, render } from '@testing-library/react-native';

import { StandsStill } from '#/hooks/timers';
import { micPermission } from '#/platform/microphone/mic-permission';
import { useRequest } from '#/store/use-request';

import { handleCheckPermission } from '../microphone/check-permission';
import { recorder } from '../microphone/recorder';
import { speechToText, speechToTextVi } from './requests';
import { SpeechRecognitionUpload } from './SpeechRecognitionUpload';

jest.mock('#/store/use-request', () => ({ useRequest: jest.fn() }));
jest.mock('../microphone/check-permission', () => ({ handleCheckPermission: jest.fn() }));
jest.mock('../microphone/recorder', () => ({
  RecorderOptions: {},
  recorder: {
    init: jest.fn(),
    start: jest.fn(async () => {}),
    stop: jest.fn(async () => 'file:///test.wav'),
    cancel: jest.fn(),
    onLost: jest.fn(() => () => {}),
  },
}));

const transcribe = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  jest.mocked(useRequest).mockReturnValue([transcribe, false]);
  jest.mocked(handleCheckPermission).mockResolvedValue(true);
});

const settle = () => act(() => new Promise((resolve) => setImmediate(resolve)));

async function mount(isVi = false) {
  const heard: string[] = [];
  const hear = (name: string) => (value?: unknown) =>
    void heard.push(value === undefined ? name : `${name} ${JSON.stringify(value)}`);
  let stop: () => unknown = () => {};
  const draw = (isRecording: boolean, isCovered = false) => (
    <StandsStill value={isCovered}>
      <SpeechRecognitionUpload
        isRecording={isRecording}
        isVi={isVi}
        onFinalMessage={hear('final')}
        onClose={hear('close')}
        onWaitingData={hear('waiting')}
        userMessage={hear('text')}
        customRender={({ stopRecording }) => {
          stop = stopRecording;
          return null;
        }}
      />
    </StandsStill>
  );
  const { rerender, unmount } = render(draw(false));
  await settle();
  const setRecording = (isRecording: boolean, isCovered?: boolean) => {
    rerender(draw(isRecording, isCovered));
    return settle();
  };
  const pressStop = async () => {
    act(() => void stop());
    // Every caller turns `isRecording` off in its `onClose`.
    await setRecording(false);
  };
  return { heard, setRecording, pressStop, unmount };
}

it('reports the transcript of the recording', async () => {
  const { heard, setRecording, pressStop } = await mount(true);
  await setRecording(true);
  await pressStop();
  expect(useRequest).toHaveBeenCalledWith(speechToTextVi);
  expect(useRequest).not.toHaveBeenCalledWith(speechToText);

  const [{ data, onSuccess }] = transcribe.mock.lastCall!;
  expect(data.getAll('audio-file')).toHaveLength(1);
  act(() => onSuccess({ audio_url: 'a.wav', audio_script: 'Xin chào' }));
  await setRecording(true);
  expect(heard).toEqual([
    'text ""',
    'waiting false',
    'close',
    'waiting true',
    'final {"audio_url":"a.wav","result":{"offline":"Xin chào"}}',
    'waiting false',
    'text "Xin chào"',
    'text ""',
    'waiting false',
  ]);
  expect(recorder.cancel).not.toHaveBeenCalled();
});

it.each(['start', 'stop'] as const)('sends nothing when the recorder fails to %s', async (step) => {
  jest.mocked<() => Promise<unknown>>(recorder[step]).mockRejectedValueOnce(new Error('taken'));
  const { heard, setRecording, pressStop } = await mount();
  await setRecording(true);
  await pressStop();
  expect(transcribe).not.toHaveBeenCalled();
  expect(heard).toContain('close');
  expect(heard.at(-1)).not.toBe('waiting true');
});

it('stops waiting when the request fails', async () => {
  const { heard, setRecording, pressStop } = await mount();
  await setRecording(true);
  await pressStop();
  act(() => transcribe.mock.lastCall![0].onFail());
  expect(heard.slice(-2)).toEqual(['waiting true', 'waiting false']);
});

it('asks for the microphone at the first press, and records at the next', async () => {
  jest.mocked(handleCheckPermission).mockResolvedValueOnce(false);
  const { heard, setRecording } = await mount();
  await setRecording(true);
  expect(recorder.start).not.toHaveBeenCalled();
  expect(heard).toEqual(['text ""', 'close']);
  await setRecording(false);
  await setRecording(true);
  expect(recorder.start).toHaveBeenCalledTimes(1);
});

it('records at the first press if the microphone has been allowed elsewhere', async () => {
  jest.mocked(handleCheckPermission).mockResolvedValueOnce(false);
  const { heard, setRecording } = await mount();
  const read = jest.spyOn(micPermission, 'read').mockResolvedValue('granted');
  await setRecording(true);
  expect(recorder.start).toHaveBeenCalledTimes(1);
  expect(heard).toEqual(['text ""', 'waiting false']);
  read.mockRestore();
});

it('releases the microphone when the learner leaves', async () => {
  const { setRecording, unmount } = await mount();
  await setRecording(true);
  unmount();
  expect(recorder.cancel).toHaveBeenCalledTimes(1);
});

it('discards a recording when a window opens above it', async () => {
  const { heard, setRecording } = await mount();
  await setRecording(true);
  await setRecording(true, true);
  expect(recorder.cancel).toHaveBeenCalledTimes(1);
  expect(transcribe).not.toHaveBeenCalled();
  expect(heard.slice(-2)).toEqual(['close', 'waiting false']);
});
