import { AppState } from 'react-native';

import { SAMPLE_RATE } from '#/constants/media';
import { microphone, type CloseMicrophone } from '#/platform/microphone/microphone';
import { dropRecording, keepRecording } from '#/platform/microphone/microphone-files';
import { oneVoice } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';
import { soon } from '#/utils/timing';

import { tellLostRecording, tellMicFailure, tellTooShort } from './failure';
import { toMono, toWav } from './wav';

/** The format of every recording, as the speech scoring expects it. */
export const RecorderOptions = {
  sampleRate: SAMPLE_RATE,
  channels: 1,
  bitsPerSample: 16,
  /**
   * Android's audio source for voice recognition. It has no effect yet, because the audio module doesn't let
   * an app choose the source.
   */
  audioSource: 6,
} as const;

type RecorderSetup = typeof RecorderOptions & {
  /** The file name of the next recording. */
  wavFile: string;
};

/** A short piece of the recording: mono samples of 16 bits, little-endian. */
type Chunk = Int16Array;

interface Recording {
  name: string;
  chunks: Chunk[];
  opening: Promise<CloseMicrophone>;
  isOpen: boolean;
  /** Allows voices to play again. */
  endListening: () => void;
  /** True once the learner has been told that the recording failed. */
  isTold?: boolean;
}

/**
 * How long the microphone may deliver no sound before it counts as lost or unavailable, in milliseconds. It
 * usually delivers sound many times a second, but wireless headsets take up to two seconds to start.
 */
const LOST_AFTER = 3000;

/**
 * How long recording continues after a stop, in milliseconds. Phones deliver their sound every 100 ms, so
 * the learner's last sounds are still on their way.
 */
const LAST_SOUND = 150;

/**
 * The longest that voices wait for the microphone to close, in milliseconds. iPhones take longer than other
 * devices, because they also have to set up their audio for playing again.
 */
const CLOSES_WITHIN = 1000;

/** How many of the latest recordings are kept. Older ones are deleted. */
const KEPT = 10;

let name = 'recording.wav';
let current: Recording | undefined;
/**
 * Resolves when the last recording has released the microphone. The next recording waits for it, but not for
 * good, because a microphone may neither open nor fail.
 */
let closing: Promise<unknown> = Promise.resolve();
let silence: ReturnType<typeof setTimeout> | undefined;

const dataListeners = new Set<(chunk: Chunk) => void>();
const lossListeners = new Set<() => void>();
const kept: string[] = [];

const listen = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/**
 * Tells the learner, once, if a recording got no sound at all, so that the recorder's callers don't have to.
 */
function tellIfMute(recording: Recording, error?: unknown) {
  if (recording.isTold || recording.chunks.length > 0) return;
  recording.isTold = true;
  tellMicFailure(error);
}

function reportLoss() {
  if (current) tellIfMute(current);
  lossListeners.forEach((listener) => listener());
}

function awaitSound() {
  clearTimeout(silence);
  silence = setTimeout(reportLoss, LOST_AFTER);
}

/**
 * Releases the microphone, even if it is still opening. Resolves when voices may play again. They wait for
 * the microphone to close, because on iPhones a voice that starts before that would lose its first moments.
 */
async function finish({ opening, endListening }: Recording) {
  current = undefined;
  clearTimeout(silence);
  const closed = opening
    .then(
      (close) => close(),
      // `start` handles a microphone that didn't open.
      () => {},
    )
    .catch((error) => trackingError({ error_type: 'mic_stop_fail', widget_name: String(error) }));
  closing = soon(closed).catch(() => {});
  let limit: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise((resolve) => (limit = setTimeout(resolve, CLOSES_WITHIN)));
  await Promise.race([closing, patience]);
  clearTimeout(limit);
  endListening();
}

/**
 * Resolves when the last sounds have arrived, or as soon as the app is in the background, because on Android,
 * no timer runs there.
 */
const lastSounds = () =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      leaving.remove();
      resolve();
    };
    const timer = setTimeout(end, LAST_SOUND);
    const leaving = AppState.addEventListener('change', (state) => state === 'background' && end());
    if (AppState.currentState === 'background') end();
  });

/**
 * Ends the recording once its last sounds have arrived. If there was no sound at all, tells the learner and
 * rejects.
 */
async function hearOut() {
  const recording = current;
  if (!recording) throw new Error('Nothing was being recorded.');
  if (recording.isOpen) await lastSounds();
  if (current !== recording) throw new Error('The recording was dropped.');
  const closed = finish(recording);
  if (recording.chunks.length === 0) {
    if (!recording.isTold) tellTooShort();
    throw new Error('Nothing was heard.');
  }
  await closed;
  return recording;
}

async function keep({ chunks, name: file }: Recording) {
  const address = await keepRecording(toWav(chunks, SAMPLE_RATE), file);
  kept.push(address);
  if (kept.length > KEPT) dropRecording(kept.shift()!);
  return address;
}

/** The app's only recorder. It makes one recording at a time. */
export const recorder = {
  /** Prepares the next recording, so that `start` is quick. A recording in progress isn't affected. */
  init({ wavFile }: RecorderSetup) {
    name = wavFile;
    microphone.prepare(SAMPLE_RATE);
  },

  /**
   * Starts recording. Resolves when the microphone is open. If it can't be opened, tells the learner and
   * rejects, unless the recording was stopped or cancelled in the meantime.
   */
  async start() {
    if (current) throw new Error('Something is being recorded already.');
    const convert = toMono(SAMPLE_RATE);
    const open = () =>
      microphone.open(SAMPLE_RATE, {
        onSound(sound) {
          if (current !== recording) return;
          awaitSound();
          const chunk = convert(sound);
          recording.chunks.push(chunk);
          dataListeners.forEach((listener) => listener(chunk));
        },
        onLost: () => current === recording && reportLoss(),
      });
    const recording: Recording = {
      name,
      chunks: [],
      opening: closing.then(open),
      isOpen: false,
      endListening: oneVoice.listen(),
    };
    current = recording;
    awaitSound();
    try {
      await recording.opening;
    } catch (error) {
      if (current !== recording) return;
      void finish(recording);
      tellIfMute(recording, error);
      throw error;
    }
    if (current !== recording) return;
    recording.isOpen = true;
    awaitSound();
  },

  /**
   * Ends the recording and returns the address of its WAV file, which players and forms can use. Rejects if
   * there is no file, and never returns an older recording. The learner is told about a failure, so callers
   * don't have to.
   */
  async stop(): Promise<string> {
    const recording = await hearOut();
    try {
      return await keep(recording);
    } catch (error) {
      tellLostRecording();
      throw error;
    }
  },

  /** Ends the recording like `stop`, but makes no file, for callers that got the sound from `onData`. */
  async stopStream() {
    await hearOut();
  },

  /** Ends the recording and discards it. */
  cancel() {
    if (current) void finish(current);
  },

  /** Whether a recording is in progress or about to begin. */
  isBusy: () => current !== undefined,

  /** Calls `listener` with samples as they arrive. Returns a function that removes the listener. */
  onData: (listener: (chunk: Chunk) => void) => listen(dataListeners, listener),

  /**
   * Calls `listener` when the microphone delivers no sound, or stops delivering it. `stop` still returns
   * what was recorded. Returns a function that removes the listener.
   */
  onLost: (listener: () => void) => listen(lossListeners, listener),
};

/**
 * Starts recording and never rejects, for screens that ask for the file later. If the start failed,
 * `handleStopRecordAudio` rejects. @public
 */
export const handleRecordAudio = () => recorder.start().catch(() => {});

/** Ends the recording and returns the address of its file. @public */
export const handleStopRecordAudio = () => recorder.stop();
