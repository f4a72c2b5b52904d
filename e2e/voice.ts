import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { toWav } from '../src/media/microphone/wav';
import { browserThatHears } from './browser';

/** What a learner "says" into the browser's make-believe microphone: a tone, in Hz. */
export const VOICE = 700;

const RATE = 48_000;

const second = Int16Array.from(
  { length: RATE },
  (_, index) => 12_000 * Math.sin((2 * Math.PI * VOICE * index) / RATE),
);
export const voiceFile = join(tmpdir(), `lumora-voice-${process.pid}.wav`);
writeFileSync(voiceFile, toWav([second], RATE));
process.on('exit', () => rmSync(voiceFile, { force: true }));

/** The browser of all journeys. One that speaks asks for the permission "microphone". */
export const speakingBrowser = browserThatHears(voiceFile);
