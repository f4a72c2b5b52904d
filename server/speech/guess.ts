import { translations } from '../course/translator';
import type { Ear } from './ear';
import { hear, type Heard } from './hearing';
import { mean, toScore } from './score';
import { soundsOf, wordsOf } from './spelling';
import { codesIn, taughtWord } from './taught-words';

/** A learner's usual pace, in seconds per letter. */
const PACE = 0.08;

/**
 * The pace of fluent and of careful speakers, in seconds per letter. Careful speakers also draw out the
 * vowel of a short word, for `DRAWN_OUT` seconds.
 */
const FLUENT_PACE = 0.035;
const CAREFUL_PACE = 0.1;
const DRAWN_OUT = 0.35;

/**
 * How well the length of the speech fits the text, up to 1. Speech that is too short gets less than speech
 * that is too long.
 */
function paceOf({ length }: string, { seconds }: Heard) {
  const hurried = (seconds / (FLUENT_PACE * length)) ** 2;
  const dragged = (DRAWN_OUT + CAREFUL_PACE * length) / seconds;
  return Math.min(1, hurried, dragged);
}

/** Scores each sound by how loud its part of the recording is. */
function guessScore(text: string, heard: Heard) {
  const words = wordsOf(text).map((word) => {
    const taught = taughtWord(word);
    return { word, codes: taught ? codesIn(taught) : soundsOf(word) };
  });
  const count = words.flatMap(({ codes }) => codes).length;
  const pace = paceOf(text, heard);
  const usual = mean(heard.loudness);
  const part = heard.loudness.length / count;
  let done = 0;

  const now = () => heard.start + (heard.seconds * done) / count;
  const judge = (code: string) => {
    const moments = heard.loudness.slice(Math.floor(done * part), Math.floor(++done * part) + 1);
    return { code, score: pace * (0.5 + 0.5 * Math.min(1, (1.5 * mean(moments)) / usual)) };
  };
  return toScore(
    words.map(({ word, codes }) => {
      const start = now();
      const sounds = codes.map(judge);
      return { word, start, end: now(), sounds, score: mean(sounds.map(({ score }) => score)) };
    }),
  );
}

/** The sentence whose length fits the speech best. */
function guessSentence({ seconds }: Heard, sentences: readonly string[]) {
  const distance = (text: string) => Math.abs(text.length * PACE - seconds);
  return [...sentences].sort((a, b) => distance(a) - distance(b))[0];
}

/** As much of the sentence as a fluent speaker could say in this time, and at least the first word. */
function cutToTime(sentence: string, { seconds }: Heard) {
  const words = wordsOf(sentence);
  const said = words.filter(
    (_, index) => !index || words.slice(0, index + 1).join(' ').length * FLUENT_PACE <= seconds,
  );
  return said.length === words.length ? sentence : said.join(' ');
}

/**
 * An ear that can't tell one word from another. It guesses from how long and how evenly somebody has spoken.
 */
export const guessingEar: Ear = {
  async score(samples, text) {
    const heard = hear(samples);
    return heard && guessScore(text, heard);
  },
  async recognise(samples, sentences, due) {
    const heard = hear(samples);
    const sentence = heard && (due ?? guessSentence(heard, sentences));
    return heard && sentence
      ? { sentence, text: due ? cutToTime(due, heard) : sentence }
      : undefined;
  },
};

/** Guesses what was said in Vietnamese, for which the real ear has no model. Empty if nobody has spoken. */
export function guessVietnamese(samples: Int16Array) {
  const heard = hear(samples);
  return (heard && guessSentence(heard, Object.keys(translations))) ?? '';
}
