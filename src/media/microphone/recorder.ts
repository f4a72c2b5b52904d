import { SAMPLE_RATE } from '#/constants/media';
import { microphone, type CloseMicrophone } from '#/platform/microphone/microphone';
import { dropRecording, keepRecording } from '#/platform/microphone/microphone-files';
import { oneVoice } from '#/platform/playback/one-voice';
import { trackingError } from '#/services/tracking';

import { tellLostRecording, tellMicFailure, tellTooShort } from './failure';
import { toMono, toWav } from './wav';

/** How every recording is made: what the scoring understands. */
export const RecorderOptions = {
  sampleRate: SAMPLE_RATE,
  channels: 1,
  bitsPerSample: 16,
  /** Android's input for voice recognition, once the audio module lets an app choose. */
  audioSource: 6,
} as const;

type RecorderSetup = typeof RecorderOptions & {
  /** The file's name. The last `init` decides where the next recording goes. */
  wavFile: string;
};

/** The samples of a moment: 16 bits each, little-endian, mono. */
type Chunk = Int16Array;

interface Recording {
  name: string;
  chunks: Chunk[];
  opening: Promise<CloseMicrophone>;
  isOpen: boolean;
  /** Lets voices be heard again. */
  endListening: () => void;
  /** The learner knows that it has failed. */
  isTold?: boolean;
}

/**
 * The microphone gives sound many times a second. After this long (ms) without any it has been lost,
 * or can't be opened, even where nobody says so. Wireless headsets take up to two seconds to begin.
 */
const LOST_AFTER = 3000;

/**
 * What is said as the learner presses stop is still on its way for so long (ms): phones hand over
 * their sound every 100 ms.
 */
const LAST_SOUND = 150;

/** Nobody waits longer (ms) for the microphone to close. iPhones need a part of it to set up their sound. */
const CLOSES_WITHIN = 1000;

/** So many recordings can still be played; the memory of older ones is given back. */
const KEPT = 10;

let name = 'recording.wav';
let current: Recording | undefined;
/** The next recording waits until the last one has given the microphone back. */
let closing: Promise<unknown> = Promise.resolve();
let silence: ReturnType<typeof setTimeout> | undefined;

const dataListeners = new Set<(chunk: Chunk) => void>();
const lossListeners = new Set<() => void>();
const kept: string[] = [];

const listen = <Listener>(listeners: Set<Listener>, listener: Listener) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whoever records, it is the recorder that tells of a recording that never began. */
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
 * Gives the microphone back, also where it is still being opened. Completes when voices may be heard again:
 * on iPhones, what begins before it has closed loses its first moments.
 */
async function finish({ opening, endListening }: Recording) {
  current = undefined;
  clearTimeout(silence);
  closing = opening
    .then(
      (close) => close(),
      // Whoever started the recording has been told.
      () => {},
    )
    .catch((error) => trackingError({ error_type: 'mic_stop_fail', widget_name: String(error) }));
  let limit: ReturnType<typeof setTimeout> | undefined;
  const patience = new Promise((resolve) => (limit = setTimeout(resolve, CLOSES_WITHIN)));
  await Promise.race([closing, patience]);
  clearTimeout(limit);
  endListening();
}

/** Ends the recording once its last sound has come. Rejects, and tells the learner, when there is none. */
async function hearOut() {
  const recording = current;
  if (!recording) throw new Error('Nothing was being recorded.');
  if (recording.isOpen) await new Promise((resolve) => setTimeout(resolve, LAST_SOUND));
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

/** The app has one recorder. Whoever records counts on nobody else doing so. */
export const recorder = {
  /** Makes ready, so that `start` is quick. A recording that is under way stays as it is. */
  init({ wavFile }: RecorderSetup) {
    name = wavFile;
    microphone.prepare(SAMPLE_RATE);
  },

  /**
   * Completes when the microphone is open, or when nobody wants it any more; rejects when it can't be
   * had, which the learner has then been told.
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
   * The address of the finished WAV file, playable and fit for a form. Rejects when there is none, which
   * the learner has then been told: an older recording is never handed out again.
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

  /** The same for those who have taken the sound as it came, and need no file. */
  async stopStream() {
    await hearOut();
  },

  /** Ends a recording that nobody wants any more. */
  cancel() {
    if (current) void finish(current);
  },

  /** The microphone is open, or about to be. */
  isBusy: () => current !== undefined,

  /** Samples as they come; the result ends the listening. */
  onData: (listener: (chunk: Chunk) => void) => listen(dataListeners, listener),

  /** The microphone gives no sound, or no more. What it gave can still be had with `stop`. */
  onLost: (listener: () => void) => listen(lossListeners, listener),
};

/** For screens that ask for the file later: after a failure there is none. */
export const handleRecordAudio = () => recorder.start().catch(() => {});

export const handleStopRecordAudio = () => recorder.stop();
