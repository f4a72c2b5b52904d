import { Platform } from 'react-native';

import { microphone } from '../microphone/microphone';
import { audioSession } from './audio-session';

const mockDone: string[] = [];
jest.mock('expo-audio', () => ({
  AudioModule: {
    AudioStream: class {
      addListener = () => ({ remove() {} });
      start = async () => void mockDone.push('microphone opens');
      stop = () => void mockDone.push('microphone closes');
      release() {}
    },
  },
  setAudioModeAsync: async () => void mockDone.push('mode'),
}));

const listening = { onSound() {}, onLost() {} };
const done = () => mockDone.splice(0);

beforeEach(() => {
  jest.useFakeTimers();
  done();
});
afterEach(() => jest.useRealTimers());

it('pauses films before it records on iOS, and lets everything play on afterwards', async () => {
  const leave = audioSession.join({
    playOn: () => mockDone.push('plays on'),
    rest() {
      audioSession.noteFilmChange();
      mockDone.push('film rests');
    },
  });
  const opening = microphone.open(16_000, listening);
  await jest.advanceTimersByTimeAsync(50);
  expect(done()).toEqual(['film rests']);
  await jest.advanceTimersByTimeAsync(50);
  const close = await opening;
  expect(done()).toEqual(['microphone opens']);

  // Setting the audio mode now would end the recording.
  await audioSession.playInSilentMode();
  await audioSession.restore();
  expect(done()).toEqual([]);

  await close();
  expect(done()).toEqual(['microphone closes', 'mode', 'mode', 'plays on']);
  leave();
});

it('keeps recording when a microphone that was slow to open closes meanwhile', async () => {
  const open = async () => {
    const opening = microphone.open(16_000, listening);
    await jest.advanceTimersByTimeAsync(100);
    return opening;
  };
  const [closeFirst, closeSecond] = [await open(), await open()];
  done();
  await closeFirst();
  expect(done()).toEqual(['microphone closes']);
  await closeSecond();
  expect(done()).toEqual(['microphone closes', 'mode', 'mode']);
});

it('never sets the audio mode on Android', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await (
    await microphone.open(16_000, listening)
  )();
  await audioSession.playInSilentMode();
  expect(done()).toEqual(['microphone opens', 'microphone closes']);
  jest.restoreAllMocks();
});
