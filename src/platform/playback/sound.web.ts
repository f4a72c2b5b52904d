import { Sounds, type SoundFile } from '#/assets/sounds';

import type { PlayingSound, SoundOptions, SoundSource } from './sound';
import { openAddress } from './sound-ahead.web';

/**
 * A sound that isn't ready after this many milliseconds is skipped, because it would seem to belong to a
 * later press.
 */
const TOO_LATE = 800;

/** Browsers keep a page silent until one of these events. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const;

/** The sample rate of most devices. On others, the browser converts the sounds while it plays them. */
const SAMPLE_RATE = 48_000;

const ignore = () => {};

let context: AudioContext | undefined;
const decoded = new Map<SoundFile, Promise<AudioBuffer>>();

function load(file: SoundFile, priority?: RequestPriority) {
  const known = decoded.get(file);
  if (known) return known;
  const loading = fetch(String(file), { priority })
    .then((reply) => reply.arrayBuffer())
    // Only the context that plays the sounds has to wait for a gesture. This one just decodes them.
    .then((bytes) => new OfflineAudioContext(1, 1, SAMPLE_RATE).decodeAudioData(bytes));
  decoded.set(file, loading);
  // A sound that failed to load, for example offline, is loaded again the next time.
  loading.catch(() => decoded.delete(file));
  return loading;
}

/**
 * Loads and decodes a short sound from the internet, so that it plays as promptly as the bundled ones.
 * Rejects if the page may not read the file.
 */
export const readSound = (address: string): Promise<unknown> => load(address);

/**
 * Loads the sound effects, so that they play without a delay. They load one by one and with low priority, to
 * leave a slow connection to what the learner is waiting for.
 */
export async function loadEffects() {
  for (const file of Object.values(Sounds)) await load(file, 'low').catch(ignore);
}

function unlock() {
  try {
    context ??= new AudioContext({ latencyHint: 'interactive' });
    if (context.state === 'running') {
      GESTURES.forEach((name) => window.removeEventListener(name, unlock, true));
    } else {
      context.resume().catch(ignore);
    }
  } catch {
    // A browser without Web Audio stays silent.
  }
}

/** Makes the learner's first gesture start the audio. Must be called before it, when the app starts. */
export function startAudio() {
  GESTURES.forEach((name) =>
    window.addEventListener(name, unlock, { capture: true, passive: true }),
  );
  if (navigator.userActivation?.hasBeenActive) unlock();
}

type End = (hasFailed: boolean) => void;

/** Plays a sound that the page can decode, such as a bundled one. Returns a function that stops it. */
function playFile(file: SoundFile, volume: number, end: End) {
  let node: AudioBufferSourceNode | undefined;
  let stopped = false;
  const tooLate = setTimeout(end, TOO_LATE, true);

  const start = async () => {
    if (!context) throw new Error('No gesture yet');
    if (context.state !== 'running') await context.resume();
    const buffer = await load(file);
    if (stopped) return;
    clearTimeout(tooLate);
    const gain = context.createGain();
    gain.gain.value = volume;
    gain.connect(context.destination);
    node = context.createBufferSource();
    node.buffer = buffer;
    node.onended = () => end(false);
    node.connect(gain);
    node.start();
  };
  start().catch(() => end(true));

  return () => {
    stopped = true;
    clearTimeout(tooLate);
    node?.stop();
  };
}

/** Plays a sound from the internet, even if the page may not decode it. Returns a function that stops it. */
function playAddress(uri: string, volume: number, end: End) {
  const player = openAddress(uri, ({ type }) => {
    if (type === 'end' || type === 'error' || type === 'refusal') end(type !== 'end');
  });
  player.set({ rate: 1, volume, muted: false });
  player.play();
  return () => player.release();
}

/** Plays a short sound once. Before the learner's first tap, it is skipped. Never throws. */
export function playSound(
  source: SoundSource,
  { volume = 1, onEnd }: SoundOptions = {},
): PlayingSound {
  let over = false;
  const finish = () => {
    if (over) return false;
    over = true;
    release();
    return true;
  };
  const end = (hasFailed: boolean) => {
    if (finish()) onEnd?.(hasFailed);
  };
  const release =
    typeof source === 'object'
      ? playAddress(source.uri, volume, end)
      : playFile(source, volume, end);
  return { stop: () => void finish() };
}
