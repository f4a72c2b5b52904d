import { rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { toWav } from '../src/media/microphone/wav';
import { browserThatHears } from './browser';

/** The pitch of the tone that the browser's fake microphone plays, in Hz. */
export const VOICE = 700;

const RATE = 48_000;

const second = Int16Array.from(
  { length: RATE },
  (_, index) => 12_000 * Math.sin((2 * Math.PI * VOICE * index) / RATE),
);
export const voiceFile = join(tmpdir(), `lumora-voice-${process.pid}.wav`);
writeFileSync(voiceFile, toWav([second], RATE));
process.on('exit', () => rmSync(voiceFile, { force: true }));

/**
 * The launch options of the browser for all journeys. A journey that records needs the permission
 * "microphone".
 */
export const speakingBrowser = browserThatHears(voiceFile);
