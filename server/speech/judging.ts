import { placesOfName } from '../core/own-name';
import type { Said } from './ear';
import { hear, isSteady, roomOf, SAMPLE_RATE, VOICE, voiceLevel } from './hearing';
import { judgeTaught } from './one-sound';
import type { Placed, Recogniser } from './recogniser';
import { HEARD, misfitsIn, soundScore, strayOf, wordScore } from './scale';
import { judgeUnheard, mean, toScore, type JudgedWord } from './score';
import { wordsOf } from './spelling';
import { taughtWord } from './taught-words';

/**
 * The share of a sentence's words that has to be heard. With less, a few short words would be enough, and
 * these can be found in any take.
 */
const LEAST_SHARE = 0.5;

/**
 * Seconds before and after the voice that are analysed as well, because they contain its soft beginning and
 * end.
 */
const MARGIN = 0.15;

/**
 * The longest part of a take that is analysed, in seconds. The next take has to wait for the analysis, which
 * takes a tenth of that time.
 */
const LONGEST = 15;

/** A voice is at least this many times as loud as the background noise. */
const ABOVE_ROOM = 2;

/** The loudness (out of 32768) of somebody far from the microphone. */
const QUIET_VOICE = VOICE / 2;

/** How quiet the end of a word can be, compared with the loudest moment of the take. */
const SOFT = 1 / 15;

/**
 * The part of a take that contains the voice, and the second at which it begins. Undefined if nobody has
 * spoken.
 */
function voiceIn(take: Int16Array) {
  const room = ABOVE_ROOM * roomOf(take);
  const level = Math.max(QUIET_VOICE, room);
  // A steady sound is no voice, but the model would often find a short word in it.
  const isVoice = hear(take, level) && !isSteady(take, level);
  const heard = isVoice && hear(take, Math.max(room, Math.min(level, SOFT * voiceLevel(take))));
  if (!heard) return undefined;
  const start = Math.max(0, heard.start - MARGIN);
  const end = heard.start + Math.min(heard.seconds, LONGEST) + MARGIN;
  return { start, samples: take.subarray(start * SAMPLE_RATE, end * SAMPLE_RATE) };
}

/** The prefix of words that are the speaker's own name. */
const MARK = '_';
const isName = (word: string) => word.startsWith(MARK);

function wordsWith(text: string, name?: string) {
  const words = wordsOf(text);
  const places = placesOfName(words, name);
  return words.map((word, at) => (places.includes(at) ? MARK + word : word));
}

/**
 * Gives the speaker's name the mean score of the other words, because the recogniser only guesses how a name
 * sounds.
 */
function passOverName(judged: JudgedWord[]) {
  const score = mean(judged.filter(({ word }) => !isName(word)).map((word) => word.score));
  return judged.map((found) =>
    isName(found.word)
      ? {
          ...found,
          word: found.word.slice(MARK.length),
          score,
          sounds: found.sounds.map(({ code }) => ({ code, score })),
        }
      : found,
  );
}

function judgeWords(recogniser: Recogniser, samples: Int16Array, words: string[]): JudgedWord[] {
  const placed = recogniser.place(samples, words);
  if (!placed) {
    const sounds = recogniser.soundsOf(words);
    return words.map((word, at) => judgeUnheard(word, sounds[at]!));
  }
  const stray = strayOf(placed);
  return placed.words.map((found, index) => ({
    word: words[index]!,
    start: found.start,
    end: found.start + found.seconds,
    score: wordScore(found, stray),
    sounds: misfitsIn(found).map((misfit, at) => ({
      code: found.sounds[at]!.code,
      score: soundScore(misfit + stray),
    })),
  }));
}

export function scoreTake(recogniser: Recogniser, take: Int16Array, text: string, name?: string) {
  const words = wordsWith(text, name);
  const voice = voiceIn(take);
  if (!voice || !words.length) return undefined;
  const taught = words.length === 1 && taughtWord(words[0]!);
  const judged = taught
    ? [judgeTaught(recogniser, voice.samples, taught)]
    : judgeWords(recogniser, voice.samples, words);
  return toScore(
    passOverName(judged).map((word) => ({
      ...word,
      start: voice.start + word.start,
      end: voice.start + word.end,
    })),
  );
}

interface Choice {
  sentence: string;
  words: string[];
  /** The recogniser's names for the words. Its name for a word depends on how the word is said. */
  names: string[];
}

/**
 * The number of sentences that are searched with gaps, which means that some of their words may be missing.
 * Such a search takes ten times as long, so only the sentences most similar to the first guess are included.
 */
const MOST_WITH_GAPS = 40;

function likest(choices: Choice[], guess?: Placed) {
  if (choices.length <= MOST_WITH_GAPS) return choices;
  const guessed = guess?.words.map(({ name }) => name) ?? [];
  const likeness = new Map(
    choices.map((choice) => {
      const { names } = choice;
      return [choice, names.filter((name) => guessed.includes(name)).length / names.length];
    }),
  );
  return [...choices]
    .sort((a, b) => likeness.get(b)! - likeness.get(a)!)
    .slice(0, MOST_WITH_GAPS)
    .sort((a, b) => a.words.length - b.words.length);
}

/**
 * The recogniser's names of the words that were heard, without those in `passedOver`. Empty if too little of
 * the take fits.
 */
function namesHeard(placed: Placed | undefined, passedOver: string[]) {
  if (!placed) return [];
  const stray = strayOf(placed);
  const words = placed.words.filter((word) => !passedOver.includes(word.name));
  if (mean(words.map((word) => wordScore(word, stray))) < HEARD.sentence) return [];
  return words.filter((word) => wordScore(word) >= HEARD.word).map((word) => word.name);
}

export function recogniseTake(
  recogniser: Recogniser,
  take: Int16Array,
  sentences: readonly string[],
  name?: string,
): Said | undefined {
  // Puts the shortest sentence first. If several sentences contain the words that were heard, the shortest
  // has the fewest words that weren't.
  const choices = sentences
    .map((sentence) => {
      const words = wordsWith(sentence, name);
      return { sentence, words, names: recogniser.namesOf(words) };
    })
    .filter(({ words }) => words.length)
    .sort((a, b) => a.words.length - b.words.length);
  const voice = voiceIn(take);
  if (!voice || !choices.length) return undefined;
  const passedOver = recogniser.namesOf(choices.flatMap(({ words }) => words.filter(isName)));

  const listen = (among: Choice[], withGaps: boolean) => {
    const nameLists = among.map(({ names }) => names);
    const placed = recogniser.pick(voice.samples, nameLists, { withGaps });
    const found = namesHeard(placed, passedOver);
    for (const { sentence, words, names } of among) {
      const heard: string[] = [];
      for (const [at, word] of words.entries())
        if (names[at] === found[heard.length]) heard.push(word);
      const { length } = words.filter((word) => !isName(word));
      if (heard.length < found.length || heard.length < length * LEAST_SHARE) continue;
      const text = heard.length === length ? sentence : heard.join(' ');
      return { placed, said: { sentence, text } };
    }
    return { placed };
  };

  // Whole sentences are tried first, because a few words of a wrong sentence may fit a take better than the
  // right one does.
  const { placed, said } = listen(choices, false);
  return said ?? listen(likest(choices, placed), true).said;
}
