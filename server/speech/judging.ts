import type { Said } from './ear';
import { hear, isSteady, roomOf, SAMPLE_RATE, VOICE } from './hearing';
import type { Placed, PlacedWord, Recogniser } from './recogniser';
import { mean, toScore, type JudgedWord } from './score';
import { wordsOf } from './spelling';

/**
 * From a word's misfit to its score, with straight lines between. In a room with some hiss, nine of
 * ten right words stay under 6, and nine of ten wrong ones lie above 7.
 */
const SCALE = [
  { misfit: 3, score: 1 },
  { misfit: 5, score: 0.9 },
  { misfit: 6.4, score: 0.75 },
  { misfit: 8, score: 0.45 },
  { misfit: 12, score: 0.1 },
];

/** Misfit that is forgiven: one sound's is shakier than a word's, and sounds by rule may be wrong. */
const DOUBT = { oneSound: 1, unknownWord: 1.5 };

/** A pause with no more misfit than this is silent. */
const SILENT = 3;

/** So little weighs speech beside the text: an "um" or a second go is no fault, a whole other sentence is. */
const STRAY_WEIGHT = 0.2;

/** From these scores on a word counts as heard, and a sentence as said. */
const HEARD = { word: 0.45, sentence: 0.75 };

/** So many of a sentence's words must be heard: a few short ones can be found in anything. */
const LEAST_SHARE = 0.5;

/** Seconds before and after the voice that are listened to as well: its soft ends lie there. */
const MARGIN = 0.3;

/** Seconds of a take that are listened to. The next take waits for a tenth of that. */
const LONGEST = 15;

/** A voice is at least so many times as loud as the room. */
const ABOVE_ROOM = 2;

function scoreOf(misfit: number) {
  const next = SCALE.findIndex((point) => point.misfit > misfit);
  if (next < 1) return SCALE.at(next)!.score;
  const [from, to] = [SCALE[next - 1]!, SCALE[next]!];
  return (
    from.score + ((to.score - from.score) * (misfit - from.misfit)) / (to.misfit - from.misfit)
  );
}

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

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

/** A short text finds a place somewhere in any long take: what it leaves over counts against it. */
const strayOf = ({ words, pauses }: Placed) =>
  (STRAY_WEIGHT *
    sum(pauses.map(({ misfit, seconds }) => Math.max(0, misfit - SILENT) * seconds))) /
  sum(words.map(({ seconds }) => seconds));

const wordScore = ({ sounds, isKnown }: PlacedWord, stray = 0) =>
  scoreOf(mean(sounds.map(({ misfit }) => misfit)) + stray - (isKnown ? 0 : DOUBT.unknownWord));

export function scoreTake(recogniser: Recogniser, take: Int16Array, text: string) {
  const words = wordsOf(text);
  const voice = voiceIn(take);
  if (!voice || !words.length) return undefined;
  const placed = recogniser.place(voice.samples, words);

  return toScore(
    words.map((word, index): JudgedWord => {
      const found = placed?.words[index];
      if (!placed || !found) {
        const sounds = recogniser.soundsOf(word).map((code) => ({ code, score: 0 }));
        return { word, start: voice.start, end: voice.start, score: 0, sounds };
      }
      const stray = strayOf(placed);
      const start = voice.start + found.start;
      const sounds = found.sounds.map(({ code, misfit }) => ({
        code,
        score: scoreOf(misfit + stray - DOUBT.oneSound),
      }));
      return { word, start, end: start + found.seconds, score: wordScore(found, stray), sounds };
    }),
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
