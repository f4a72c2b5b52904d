import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { courseVoice } from '../server/speech/course-voice';
import { SAMPLE_RATE } from '../server/speech/hearing';
import { toWav } from '../src/media/microphone/wav';
import { browserThatHears } from './browser';

const file = join(tmpdir(), `lumora-spoken-${process.pid}.wav`);
process.on('exit', () => rmSync(file, { force: true }));

/** For journeys in which somebody listens. */
export const browserThatHearsWords = browserThatHears(file);

const silence = (seconds: number) => new Int16Array(seconds * SAMPLE_RATE);

/**
 * From now on the microphone hears one of the course's voices whenever it opens, and then nothing for
 * long. Gives the milliseconds after which the voice has surely ended.
 */
export async function letHear(name: string, folder?: string) {
  const voice = await courseVoice(name, folder);
  writeFileSync(file, toWav([silence(0.5), voice, silence(20)], SAMPLE_RATE));
  return (voice.length / SAMPLE_RATE + 1.5) * 1000;
}
