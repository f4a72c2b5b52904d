import { translations } from '../course/translator';
import type { Ear } from './ear';
import { hear, type Heard } from './hearing';
import { mean, toScore } from './score';
import { soundsOf, wordsOf } from './spelling';
import { codesIn, taughtWord } from './taught-words';

/** Seconds that a letter takes when somebody learns. */
const PACE = 0.08;

/** Seconds a letter for the fluent and for the careful, who also draw out a short word's vowel. */
const FLUENT_PACE = 0.035;
const CAREFUL_PACE = 0.1;
const DRAWN_OUT = 0.35;

/** 1 where somebody could have said the text in that time. Too short is worse than too long. */
function paceOf({ length }: string, { seconds }: Heard) {
  const hurried = (seconds / (FLUENT_PACE * length)) ** 2;
  const dragged = (DRAWN_OUT + CAREFUL_PACE * length) / seconds;
  return Math.min(1, hurried, dragged);
}

/** Each sound is judged by how loud its part of the recording is. */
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

/** The sentence that takes about as long as what was said: any voice says one. */
function guessSentence({ seconds }: Heard, sentences: readonly string[]) {
  const distance = (text: string) => Math.abs(text.length * PACE - seconds);
  return [...sentences].sort((a, b) => distance(a) - distance(b))[0];
}

/** As much of a sentence as the fluent can say in that time, and its first word at least. */
function cutToTime(sentence: string, { seconds }: Heard) {
  const words = wordsOf(sentence);
  const said = words.filter(
    (_, index) => !index || words.slice(0, index + 1).join(' ').length * FLUENT_PACE <= seconds,
  );
  return said.length === words.length ? sentence : said.join(' ');
}

/** Can't tell one word from another: it answers from how long and how evenly someone has spoken. */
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

/** The real ear has no model of Vietnamese. Empty for silence. */
export function guessVietnamese(samples: Int16Array) {
  const heard = hear(samples);
  return (heard && guessSentence(heard, Object.keys(translations))) ?? '';
}
