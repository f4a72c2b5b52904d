import { sum } from '../core/sum';
import type { Placed, PlacedWord } from './recogniser';
import { mean } from './score';
import { isVowel } from './sounds';

/**
 * From a word's misfit to its score, with straight lines between. In a room with some hiss, nine of
 * ten right words stay under 6, and nine of ten wrong ones lie above 7.
 */
const SCALE = [
  { misfit: 3, score: 1 },
  { misfit: 5, score: 0.9 },
  { misfit: 7.4, score: 0.75 },
  { misfit: 8.4, score: 0.45 },
  { misfit: 12, score: 0.1 },
];

/** Misfit that is forgiven: one sound's is shakier than a word's, and sounds by rule may be wrong. */
const DOUBT = { oneSound: 1, unknownWord: 1.5 };

/** From these scores on a word counts as heard, and a sentence as said. */
export const HEARD = { word: 0.45, sentence: 0.75 };

/** A pause with no more misfit than this is silent. */
const SILENT = 3;

/** So little weighs speech beside the text: an "um" or a second go is no fault, a whole other sentence is. */
const STRAY_WEIGHT = 0.2;

export function scoreOf(misfit: number) {
  const next = SCALE.findIndex((point) => point.misfit > misfit);
  if (next < 1) return SCALE.at(next)!.score;
  const [from, to] = [SCALE[next - 1]!, SCALE[next]!];
  return (
    from.score + ((to.score - from.score) * (misfit - from.misfit)) / (to.misfit - from.misfit)
  );
}

/** A short text finds a place somewhere in any long take: what it leaves over counts against it. */
export const strayOf = ({ words, pauses }: Placed) =>
  (STRAY_WEIGHT *
    sum(pauses.map(({ misfit, seconds }) => Math.max(0, misfit - SILENT) * seconds))) /
  sum(words.map(({ seconds }) => seconds));

/**
 * How far each sound of a word is off. A vowel melts into an "r" or "l" behind it: the border between
 * them may lie anywhere, and so the vowel of "door" or "school" is judged by both.
 */
export const misfitsIn = ({ sounds }: Pick<PlacedWord, 'sounds'>) =>
  sounds.map((sound, at) => {
    const [next, following] = sounds.slice(at + 1);
    const melts = isVowel(sound.code) && /^[RL]$/.test(next?.code ?? '');
    if (!next || !melts || isVowel(following?.code ?? '')) return sound.misfit;
    const seconds = sound.seconds + next.seconds;
    const both = (sound.misfit * sound.seconds + next.misfit * next.seconds) / seconds;
    return Math.min(sound.misfit, both);
  });

/** The "a" of "I saw a sign": so short that the sounds around it blur it in good voices too. */
const isWeakA = ({ sounds }: PlacedWord) => sounds.length === 1 && sounds[0]!.code === 'AH';

const doubtOf = (word: PlacedWord) =>
  (word.isKnown ? 0 : DOUBT.unknownWord) + (isWeakA(word) ? DOUBT.oneSound : 0);

export const wordScore = (word: PlacedWord, stray = 0) =>
  scoreOf(mean(misfitsIn(word)) + stray - doubtOf(word));

export const soundScore = (misfit: number) => scoreOf(misfit - DOUBT.oneSound);
