import { sum } from '../core/sum';
import type { Placed, PlacedWord } from './recogniser';
import { mean } from './score';
import { isVowel } from './sounds';

/**
 * Converts a word's misfit (how badly it fits the take) to its score, with straight lines between these
 * points. With some background noise, nine of ten right words have a misfit below 6, and nine of ten wrong
 * ones a misfit above 7.
 */
const SCALE = [
  { misfit: 3, score: 1 },
  { misfit: 5, score: 0.9 },
  { misfit: 7.4, score: 0.75 },
  { misfit: 8.4, score: 0.45 },
  { misfit: 12, score: 0.1 },
];

/**
 * How much misfit is ignored: for a single sound because its value is less reliable than a word's, and for
 * an unknown word because its sounds may be wrong.
 */
const DOUBT = { oneSound: 1, unknownWord: 1.5 };

/** The scores from which a word counts as heard, and a sentence as said. */
export const HEARD = { word: 0.45, sentence: 0.75 };

/** A pause with no more misfit than this contains no speech. */
const SILENT = 3;

/**
 * The weight of speech that isn't in the text. It is low enough to forgive an "um" or a second try, but not
 * a whole other sentence.
 */
const STRAY_WEIGHT = 0.2;

export function scoreOf(misfit: number) {
  const next = SCALE.findIndex((point) => point.misfit > misfit);
  if (next < 1) return SCALE.at(next)!.score;
  const [from, to] = [SCALE[next - 1]!, SCALE[next]!];
  return (
    from.score + ((to.score - from.score) * (misfit - from.misfit)) / (to.misfit - from.misfit)
  );
}

/**
 * The misfit that is added for speech that isn't in the text. Without it, a short text would fit somewhere
 * in any long take.
 */
export const strayOf = ({ words, pauses }: Placed) =>
  (STRAY_WEIGHT *
    sum(pauses.map(({ misfit, seconds }) => Math.max(0, misfit - SILENT) * seconds))) /
  sum(words.map(({ seconds }) => seconds));

/**
 * The misfit of each sound in a word. A vowel blends into an "r" or "l" after it, without a clear border. So
 * the vowel of "door" or "school" may also be judged together with that sound.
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

/**
 * Whether the word is a single weak vowel, like the "a" in "I saw a sign". Such a word is so short that the
 * sounds around it blur it even in good voices.
 */
const isWeakA = ({ sounds }: PlacedWord) => sounds.length === 1 && sounds[0]!.code === 'AH';

const doubtOf = (word: PlacedWord) =>
  (word.isKnown ? 0 : DOUBT.unknownWord) + (isWeakA(word) ? DOUBT.oneSound : 0);

export const wordScore = (word: PlacedWord, stray = 0) =>
  scoreOf(mean(misfitsIn(word)) + stray - doubtOf(word));

export const soundScore = (misfit: number) => scoreOf(misfit - DOUBT.oneSound);
