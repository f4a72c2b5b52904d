/** What a recording reveals without speech recognition. */
export interface Heard {
  /** Seconds into the recording at which the voice begins. */
  start: number;
  /** Seconds from the first sound of the voice to the last. */
  seconds: number;
  /** The loudness of each 20 ms of the voice. */
  loudness: number[];
}

export const SAMPLE_RATE = 16000;

const MOMENT = SAMPLE_RATE / 50;

/** The loudness (out of 32768) from which a sound counts as a voice by default. */
export const VOICE = 500;

/**
 * The shortest sound that counts as a voice, in moments of 20 ms. It is as short as the vowel in a quick
 * "meet". Anything shorter is a click or a breath.
 */
const SHORTEST = 5;

/** The voice begins where at least `SHORTEST` of this many moments are loud, as in a syllable. */
const SYLLABLE = 15;

/**
 * The brightness of a spoken word varies by at least this factor, even with background noise. That of a tone
 * or a hiss varies less. See `brightnessOf`.
 */
const STEADY = 1.13;

/** The samples of a WAV file as the app records it: 16 bits, one channel. */
export function samplesOf(file: Buffer): Int16Array {
  const at = file.indexOf('data');
  if (at < 0 || at + 8 > file.length || file.toString('latin1', 0, 4) !== 'RIFF')
    return new Int16Array();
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

/**
 * The brightness from which a moment is a hiss, as in "s" or "th". Vowels are never that bright. See
 * `brightnessOf`.
 */
const HISSING = 0.4;

const momentsOf = (samples: Int16Array) =>
  Array.from({ length: Math.floor(samples.length / MOMENT) }, (_, index) =>
    samples.subarray(index * MOMENT, (index + 1) * MOMENT),
  );

/** The value at this share of the sorted values. A share of 0.5 is the median. */
const atShare = (values: number[], share: number) =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length * share)] ?? 0;

/** How loud the recording is while nobody speaks. */
export const roomOf = (samples: Int16Array) => atShare(momentsOf(samples).map(loudnessOf), 0.1);

/** How high a moment sounds. High sounds change more from one sample to the next than low ones. */
const brightnessOf = (moment: Int16Array) =>
  loudnessOf(moment.subarray(1).map((sample, at) => (sample - moment[at]!) / 2)) /
  loudnessOf(moment);

/**
 * Whether everything that is louder than `voice` sounds the same. Then it is a tone or a hiss, not a word.
 */
export function isSteady(samples: Int16Array, voice: number) {
  const loud = momentsOf(samples).filter((moment) => loudnessOf(moment) > voice);
  const brightness = loud.map(brightnessOf);
  return atShare(brightness, 0.85) <= STEADY * atShare(brightness, 0.15);
}

/** The loudness of the second loudest moment. The loudest one may be a click. */
const peakOf = (moments: Int16Array[]) => moments.map(loudnessOf).sort((a, b) => b - a)[1] ?? 0;

/** How loud the voice is at its loudest. */
export const voiceLevel = (samples: Int16Array) => peakOf(momentsOf(samples));

/**
 * How loudly the voice hisses between two times of a take, compared with the take's loudest moment. The
 * times are in seconds.
 */
export function hissIn(samples: Int16Array, from: number, to: number) {
  const part = samples.subarray(Math.max(0, from) * SAMPLE_RATE, to * SAMPLE_RATE);
  const hiss = peakOf(momentsOf(part).filter((moment) => brightnessOf(moment) > HISSING));
  return Math.sqrt(Math.max(0, hiss ** 2 - roomOf(samples) ** 2)) / voiceLevel(samples);
}

/** The moment at which the voice begins. Skips the clicks of the record button. */
const voiceStart = (isVoice: boolean[]) =>
  isVoice.findIndex(
    (isLoud, at) => isLoud && isVoice.slice(at, at + SYLLABLE).filter(Boolean).length >= SHORTEST,
  );

/** Finds the voice in a recording. Undefined if nobody has spoken. */
export function hear(samples: Int16Array, voice = VOICE): Heard | undefined {
  const loudness = momentsOf(samples).map(loudnessOf);
  const isVoice = loudness.map((level) => level > voice);
  const from = voiceStart(isVoice);
  if (from < 0) return undefined;
  const spoken = loudness.slice(from, loudness.length - voiceStart(isVoice.reverse()));
  const seconds = (moments: number) => (moments * MOMENT) / SAMPLE_RATE;
  return { start: seconds(from), seconds: seconds(spoken.length), loudness: spoken };
}
