import { SAMPLE_RATE } from '../../../speech/hearing';

/** A learner's take of one line. */
export interface DubbedTake {
  samples: Int16Array;
  /** When the line starts, in seconds from the film's start. */
  start: number;
  /** How fast the film played during the recording. */
  speed: number;
}

/**
 * `shorten` cuts speech into pieces of 40 ms, each of which overlaps half of the one before. These are the
 * length of a piece and the distance from one to the next, both in samples.
 */
const PIECE = SAMPLE_RATE / 25;
const HOP = PIECE / 2;
/**
 * A piece may start up to this many samples away from its exact place, so that it continues the last one
 * smoothly.
 */
const REACH = HOP / 2;

const likeness = (samples: Int16Array, a: number, b: number) => {
  let sum = 0;
  // Comparing every other sample is enough, and takes half the time.
  for (let at = 0; at < HOP; at += 2) sum += (samples[a + at] ?? 0) * (samples[b + at] ?? 0);
  return sum;
};

/**
 * Shortens speech to `part` of its length, such as 0.75. Leaves out short pieces instead of playing the
 * speech faster, which would raise the pitch.
 */
export function shorten(samples: Int16Array, part: number): Int16Array {
  const result = new Float32Array(Math.round(samples.length * part) + PIECE);
  let goesOn = 0;
  for (let to = 0; to + PIECE <= result.length; to += HOP) {
    const place = Math.round(to / part);
    let best = goesOn;
    let bestLikeness = -Infinity;
    for (let from = Math.max(0, place - REACH); from <= place + REACH; from += 1) {
      const found = likeness(samples, from, goesOn);
      if (found > bestLikeness) [best, bestLikeness] = [from, found];
    }
    for (let at = 0; at < PIECE; at += 1) {
      const fade = Math.sin((Math.PI * at) / PIECE) ** 2;
      result[to + at]! += fade * (samples[best + at] ?? 0);
    }
    goesOn = best + HOP;
  }
  return Int16Array.from(result.subarray(0, result.length - PIECE));
}

const limited = (sample: number) => Math.max(-32768, Math.min(32767, sample));

/** Returns the sound of a dubbed film that is `seconds` long. The music plays in a loop under the voices. */
export function mix(seconds: number, music: Int16Array, takes: DubbedTake[]): Int16Array {
  const track = Float32Array.from(
    { length: Math.round(seconds * SAMPLE_RATE) },
    (_, at) => music[at % (music.length || 1)] ?? 0,
  );
  for (const { samples, start, speed } of takes) {
    const voice = speed < 1 ? shorten(samples, speed) : samples;
    const first = Math.round(start * SAMPLE_RATE);
    voice.forEach((sample, at) => {
      if (first + at < track.length) track[first + at]! += sample;
    });
  }
  return Int16Array.from(track, limited);
}
