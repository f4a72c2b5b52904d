import { existsSync, mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { toWav } from '../../src/media/microphone/wav';
import type { Asker } from '../core/media';
import { allSaid } from '../course/all-said';
import { voiceOf } from '../course/media-for';
import { courseVoice } from './course-voice';
import { SAMPLE_RATE } from './hearing';
import { servedFolder } from './recordings';
import { sentencesIn, textKey } from './spelling';

const FOLDER = 'sentences';

/** The loudness (out of 32768) below which the course's voices are silent. */
const SILENT = 250;

/** The number of samples in 10 ms. */
const MOMENT = SAMPLE_RATE / 100;

/** Finds the longest pauses. Returns the middle of each, in samples. */
function longestPauses(voice: Int16Array, count: number) {
  const pauses: { middle: number; length: number }[] = [];
  let start = 0;
  for (let at = 0; at < voice.length; at += MOMENT) {
    if (voice.subarray(at, at + MOMENT).every((sample) => Math.abs(sample) < SILENT)) continue;
    // The silence before the first word isn't a pause.
    if (start) pauses.push({ middle: (start + at) / 2, length: at - start });
    start = at + MOMENT;
  }
  return pauses
    .sort((a, b) => b.length - a.length)
    .slice(0, count)
    .map(({ middle }) => Math.round(middle))
    .sort((a, b) => a - b);
}

/** Finds a longer text of the course that contains the sentence, and the sentence's place in it. */
function findWhole(asker: Asker, sentence: string) {
  const key = textKey(sentence);
  for (const text of allSaid().byVoice) {
    const keys = sentencesIn(text).map(textKey);
    const voice = keys.length > 1 && keys.includes(key) && voiceOf(asker, text);
    if (voice) return { voice, place: keys.indexOf(key), count: keys.length };
  }
  return undefined;
}

/**
 * Cuts a sentence out of the recording of a longer text. The cuts are in the longest pauses, because those
 * are between sentences.
 */
async function cutOut(asker: Asker, sentence: string) {
  const name = `${textKey(sentence).replace(/[^a-z0-9]+/g, '-')}.wav`;
  const address = `http://${asker.headers.host}/${FOLDER}/${name}`;
  if (existsSync(join(servedFolder, FOLDER, name))) return address;

  const whole = findWhole(asker, sentence);
  const [, folder, file] = /\/media\/(.+)\/(.+)\.mp3/.exec(whole?.voice ?? '') ?? [];
  if (!whole || !file) return undefined;
  const voice = await courseVoice(file, folder);
  const cuts = [0, ...longestPauses(voice, whole.count - 1), voice.length];
  const samples = voice.slice(cuts[whole.place], cuts[whole.place + 1]);
  mkdirSync(join(servedFolder, FOLDER), { recursive: true });
  writeFileSync(join(servedFolder, FOLDER, name), toWav([samples], SAMPLE_RATE));
  return address;
}

/**
 * The address of a voice that says the text, even if the course only says it as a part of something longer.
 */
export const sentenceVoice = async (asker: Asker, text: string) =>
  voiceOf(asker, text) ?? (await cutOut(asker, text));
