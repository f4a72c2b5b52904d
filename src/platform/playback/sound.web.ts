import { Sounds, type SoundFile } from '#/assets/sounds';

import { openSound } from './media-element';
import type { PlayingSound, SoundOptions, SoundSource } from './sound';
import { withStallWatch } from './stalls';

/** A sound that can't start within this time (ms) is left out: it would answer the wrong press. */
const TOO_LATE = 800;

/** Browsers keep a page silent until one of these has happened. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'] as const;

const ignore = () => {};

let context: AudioContext | undefined;
const decoded = new Map<SoundFile, Promise<AudioBuffer>>();

function load(file: SoundFile, into: AudioContext) {
  const known = decoded.get(file);
  if (known) return known;
  const loading = fetch(String(file))
    .then((reply) => reply.arrayBuffer())
    .then((bytes) => into.decodeAudioData(bytes));
  decoded.set(file, loading);
  // What failed for want of a connection is tried again with the next press.
  loading.catch(() => decoded.delete(file));
  return loading;
}

/** Makes a short sound from the net ready, as packaged ones are. Fails where the page may not read it. */
export async function readSound(address: string) {
  if (!context) throw new Error('No gesture yet');
  await load(address, context);
}

/** Starts the audio and decodes the packaged sounds, so that they answer a press at once. */
function unlock() {
  try {
    if (!context) {
      const opened = new AudioContext({ latencyHint: 'interactive' });
      context = opened;
      Object.values(Sounds).forEach((file) => load(file, opened).catch(ignore));
    }
    if (context.state === 'running') {
      GESTURES.forEach((name) => window.removeEventListener(name, unlock, true));
    } else {
      context.resume().catch(ignore);
    }
  } catch {
    // A browser without this kind of audio stays silent.
  }
}

GESTURES.forEach((name) => window.addEventListener(name, unlock, { capture: true, passive: true }));
if (navigator.userActivation?.hasBeenActive) unlock();

type End = (hasFailed: boolean) => void;

/** Plays a packaged sound; the result stops it. */
function playFile(file: SoundFile, volume: number, end: End) {
  let node: AudioBufferSourceNode | undefined;
  let stopped = false;
  const tooLate = setTimeout(end, TOO_LATE, true);

  const start = async () => {
    if (!context) throw new Error('No gesture yet');
    if (context.state !== 'running') await context.resume();
    const buffer = await load(file, context);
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

/** Plays a sound from the net, whose server may not let the page decode it; the result stops it. */
function playAddress(uri: string, volume: number, end: End, loadWithin?: number) {
  let tooLate: ReturnType<typeof setTimeout> | undefined;
  const player = withStallWatch(openSound)(uri, ({ type }) => {
    if (type === 'load') clearTimeout(tooLate);
    if (type === 'end' || type === 'error' || type === 'refusal') end(type !== 'end');
  });
  if (loadWithin !== undefined) tooLate = setTimeout(end, loadWithin, true);
  player.set({ rate: 1, volume, muted: false });
  player.play();
  return () => {
    clearTimeout(tooLate);
    player.release();
  };
}

/** Plays a short sound once. Before the learner's first tap it is left out. Never throws. */
export function playSound(
  source: SoundSource,
  { volume = 1, loadWithin, onEnd }: SoundOptions = {},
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
      ? playAddress(source.uri, volume, end, loadWithin)
      : playFile(source, volume, end);
  return { stop: () => void finish() };
}
