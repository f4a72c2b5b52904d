import type { Sound } from '#/platform/microphone/microphone';

const HEADER = 44;
const BYTES = 2;

/** Makes a mono WAV file from 16-bit samples. */
export function toWav(parts: readonly Int16Array[], rate: number) {
  const count = parts.reduce((total, part) => total + part.length, 0);
  const file = new Uint8Array(HEADER + count * BYTES);
  const header = new DataView(file.buffer);
  const text = (at: number, letters: string) =>
    [...letters].forEach((letter, index) => header.setUint8(at + index, letter.charCodeAt(0)));

  text(0, 'RIFF');
  header.setUint32(4, file.length - 8, true);
  text(8, 'WAVEfmt ');
  header.setUint32(16, 16, true);
  header.setUint16(20, 1, true); // uncompressed samples
  header.setUint16(22, 1, true); // one channel
  header.setUint32(24, rate, true);
  header.setUint32(28, rate * BYTES, true);
  header.setUint16(32, BYTES, true);
  header.setUint16(34, BYTES * 8, true);
  text(36, 'data');
  header.setUint32(40, count * BYTES, true);

  // The samples can be copied as they are: WAV files are little-endian, and so are all processors that this
  // app runs on.
  const samples = new Int16Array(file.buffer, HEADER);
  let at = 0;
  for (const part of parts) {
    samples.set(part, at);
    at += part.length;
  }
  return file;
}

/**
 * Returns a converter that turns sound of any rate, with any number of channels, into mono sound of the
 * `wanted` rate, piece by piece. Each new sample is the average of the sound that it covers.
 */
export function toMono(wanted: number) {
  let sum = 0;
  let weight = 0;

  return ({ samples, rate, channels }: Sound): Int16Array => {
    if (rate === wanted && channels === 1) return samples;
    const length = rate / wanted;
    const result: number[] = [];
    for (let at = 0; at < samples.length; at += channels) {
      let value = 0;
      for (let channel = 0; channel < channels; channel++) value += samples[at + channel]!;
      value /= channels;

      let left = 1;
      while (weight + left >= length) {
        const share = length - weight;
        result.push(Math.round((sum + value * share) / length));
        left -= share;
        sum = 0;
        weight = 0;
      }
      sum += value * left;
      weight += left;
    }
    return Int16Array.from(result);
  };
}
