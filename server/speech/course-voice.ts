import { MPEGDecoder } from 'mpg123-decoder';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { toMono } from '../../src/media/microphone/wav';
import { SAMPLE_RATE } from './hearing';

/** Reads one of the course's recordings and converts it to the format of a learner's take. */
export async function courseVoice(name: string, folder = 'voices') {
  const decoder = new MPEGDecoder();
  await decoder.ready;
  const file = readFileSync(join(__dirname, '..', 'course', 'media', folder, `${name}.mp3`));
  const { channelData, sampleRate } = decoder.decode(file);
  decoder.free();
  const samples = Int16Array.from(channelData[0] ?? [], (value) => value * 30_000);
  return toMono(SAMPLE_RATE)({ samples, rate: sampleRate, channels: 1 });
}
