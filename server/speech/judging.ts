import type { Said } from './ear';
import { hear, isSteady, roomOf, SAMPLE_RATE, VOICE } from './hearing';
import { judgeTaught } from './one-sound';
import type { Placed, Recogniser } from './recogniser';
import { HEARD, soundScore, strayOf, wordScore } from './scale';
import { judgeUnheard, mean, toScore, type JudgedWord } from './score';
import { wordsOf } from './spelling';
import { taughtWord } from './taught-words';

/** So many of a sentence's words must be heard: a few short ones can be found in anything. */
const LEAST_SHARE = 0.5;

/** Seconds before and after the voice that are listened to as well: its soft ends lie there. */
const MARGIN = 0.15;

/** Seconds of a take that are listened to. The next take waits for a tenth of that. */
const LONGEST = 15;

/** A voice is at least so many times as loud as the room. */
const ABOVE_ROOM = 2;

/** The part of a take that holds the voice, and the second at which it begins. */
function voiceIn(take: Int16Array) {
  const level = Math.max(VOICE, ABOVE_ROOM * roomOf(take));
  const heard = hear(take, level);
  // The model would find a short word in many a tone.
  if (!heard || isSteady(take, level)) return undefined;
  const start = Math.max(0, heard.start - MARGIN);
  const end = heard.start + Math.min(heard.seconds, LONGEST) + MARGIN;
  return { start, samples: take.subarray(start * SAMPLE_RATE, end * SAMPLE_RATE) };
}

function judgeWords(recogniser: Recogniser, samples: Int16Array, words: string[]): JudgedWord[] {
  const placed = recogniser.place(samples, words);
  if (!placed) return words.map((word) => judgeUnheard(word, recogniser.soundsOf(word)));
  const stray = strayOf(placed);
  return placed.words.map((found, index) => ({
    word: words[index]!,
    start: found.start,
    end: found.start + found.seconds,
    score: wordScore(found, stray),
    sounds: found.sounds.map(({ code, misfit }) => ({ code, score: soundScore(misfit + stray) })),
  }));
}

export function scoreTake(recogniser: Recogniser, take: Int16Array, text: string) {
  const words = wordsOf(text);
  const voice = voiceIn(take);
  if (!voice || !words.length) return undefined;
  const taught = words.length === 1 && taughtWord(words[0]!);
  const judged = taught
    ? [judgeTaught(recogniser, voice.samples, taught)]
    : judgeWords(recogniser, voice.samples, words);
  return toScore(
    judged.map((word) => ({
      ...word,
      start: voice.start + word.start,
      end: voice.start + word.end,
    })),
  );
}

/** The decoder's names of the words that were heard. None where too little of the take fits. */
function namesHeard(placed: Placed | undefined) {
  if (!placed) return [];
  const stray = strayOf(placed);
  if (mean(placed.words.map((word) => wordScore(word, stray))) < HEARD.sentence) return [];
  return placed.words.filter((word) => wordScore(word) >= HEARD.word).map(({ name }) => name);
}

export function recogniseTake(
  recogniser: Recogniser,
  take: Int16Array,
  sentences: readonly string[],
): Said | undefined {
  // Several sentences may hold the words that were heard: the shortest has the fewest left unsaid.
  const choices = sentences
    .map((sentence) => ({ sentence, words: wordsOf(sentence) }))
    .filter(({ words }) => words.length)
    .sort((a, b) => a.words.length - b.words.length);
  const voice = voiceIn(take);
  if (!voice || !choices.length) return undefined;
  const wordLists = choices.map(({ words }) => words);

  // Whole sentences first: scraps of a wrong one may fit a take better than the right one does.
  for (const withGaps of [false, true]) {
    const names = namesHeard(recogniser.pick(voice.samples, wordLists, { withGaps }));
    for (const { sentence, words } of choices) {
      const said: string[] = [];
      for (const word of words) if (recogniser.nameOf(word) === names[said.length]) said.push(word);
      if (said.length < names.length || said.length < words.length * LEAST_SHARE) continue;
      return { sentence, text: said.length === words.length ? sentence : said.join(' ') };
    }
  }
  return undefined;
}
