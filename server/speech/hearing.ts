/** What can be told of a recording without understanding it. */
export interface Heard {
  /** From the first sound of the voice to the last. */
  seconds: number;
  /** How loud the voice was in each moment between them. */
  loudness: number[];
}

export const SAMPLE_RATE = 16000;

const MOMENT = SAMPLE_RATE / 50;

/** Of 32768. Quieter than this is the room, not a voice. */
export const VOICE = 500;

/** Moments: the vowel of a quick "meet". A shorter sound is a click or a breath. */
const SHORTEST = 5;

/** Moments in which a syllable has that much voice. */
const SYLLABLE = 15;

/** The samples of a WAV file as the app records it: 16 bits, one channel. */
export function samplesOf(file: Buffer): Int16Array {
  const at = file.indexOf('data');
  if (at < 0 || file.toString('latin1', 0, 4) !== 'RIFF') return new Int16Array();
  return toSamples(file.subarray(at + 8, at + 8 + file.readUInt32LE(at + 4)));
}

export const toSamples = (bytes: Buffer) =>
  Int16Array.from({ length: Math.floor(bytes.length / 2) }, (_, index) =>
    bytes.readInt16LE(index * 2),
  );

export function loudnessOf(samples: Int16Array) {
  let sum = 0;
  for (const sample of samples) sum += sample * sample;
  return samples.length && Math.sqrt(sum / samples.length);
}

const isVoice = (level: number) => level > VOICE;

/** Passes over the clicks of the button that starts and stops the recording. */
const voiceStart = (loudness: number[]) =>
  loudness.findIndex(
    (level, at) =>
      isVoice(level) && loudness.slice(at, at + SYLLABLE).filter(isVoice).length >= SHORTEST,
  );

/** Nothing where nobody has spoken. */
export function hear(samples: Int16Array): Heard | undefined {
  const loudness = Array.from({ length: Math.floor(samples.length / MOMENT) }, (_, index) =>
    loudnessOf(samples.subarray(index * MOMENT, (index + 1) * MOMENT)),
  );
  const from = voiceStart(loudness);
  if (from < 0) return undefined;
  const spoken = loudness.slice(from, loudness.length - voiceStart([...loudness].reverse()));
  return { seconds: (spoken.length * MOMENT) / SAMPLE_RATE, loudness: spoken };
}
