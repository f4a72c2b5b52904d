import { hissIn } from './hearing';
import type { Placed, Recogniser, Stretch } from './recogniser';
import { HEARD, scoreOf, soundScore, strayOf, wordScore } from './scale';
import { judgeUnheard, type JudgedWord } from './score';
import { codeOf } from './sounds';
import { codesIn, codesInFull, type TaughtWord } from './taught-words';

/**
 * Pairs of sounds that learners mix up. A take is compared with both sounds. `lead` is an advantage for the
 * first sound, for pairs that are hard to tell apart even in the course's own voice. It is in the unit of
 * `misfitOf`.
 */
const CONFUSED: [sound: string, other: string, lead?: number][] = [
  ['ə', 'i'],
  ['ə', 'əʊ'],
  ['iː', 'ɪ', 0.15],
  ['ɔː', 'əʊ', 0.15],
  ['ɔː', 'ɜː', 0.15],
  ['eɪ', 'e'],
  ['eɪ', 'aɪ'],
  ['θ', 's'],
  ['θ', 't'],
];

/**
 * The loudness of a hiss, compared with the loudest moment of the take. Every "s" and "t" is above this, and
 * hardly any "θ".
 */
const SOFT_HISS = 0.1;

/**
 * How much misfit of the practised sound is ignored. This is lenient, because the comparison with similar
 * sounds is more reliable.
 */
const FORGIVEN = 5;

/**
 * The score if the practised sound and its rival fit equally well, and how steeply it rises or falls if one
 * fits better.
 */
const EVEN = 0.75;
const SLOPE = { right: 0.25, wrong: 0.5 };

/** The lowest score for a sound in a word that was heard. */
const LEAST = 0.3;

const rivalsOf = (sign: string) =>
  CONFUSED.flatMap(([sound, other, lead = 0]) => {
    if (sound === sign) return [{ rival: other, lead }];
    return other === sign ? [{ rival: sound, lead: -lead }] : [];
  });

const misfitOf = ({ words, pauses }: Placed) =>
  [...words, ...pauses].reduce((sum, { misfit, seconds }) => sum + misfit * seconds, 0);

/**
 * How soft a hiss is, from 1 for a soft one to -1 for a loud one. This is measured here, because the
 * recogniser hardly hears the difference.
 */
function softness(samples: Int16Array, { start, seconds }: Stretch) {
  const hiss = hissIn(samples, start - 0.03, start + seconds + 0.01);
  return Math.max(-1, Math.min(1, Math.log2(SOFT_HISS / hiss)));
}

/**
 * The sounds of the word, as they were found in the take. Leaves out an "r" that Americans say and the
 * course doesn't teach.
 */
function soundsIn({ words }: Placed, taught: TaughtWord) {
  const left = [...words[0]!.sounds];
  return codesIn(taught).map((code) => {
    if (left[0]!.code !== code) left.shift();
    return left.shift()!;
  });
}

/**
 * Judges a word of the pronunciation course. Only the sound that the word is there to practise has to be
 * exact.
 */
export function judgeTaught(
  recogniser: Recogniser,
  samples: Int16Array,
  taught: TaughtWord,
): JudgedWord {
  const placed = recogniser.placeSounds(samples, codesInFull(taught));
  if (!placed?.words[0]) return judgeUnheard(taught.word, codesIn(taught));
  const { start, seconds } = placed.words[0];
  const stray = strayOf(placed);
  const found = soundsIn(placed, taught);
  const { sign } = taught.sounds[taught.target]!;
  const own = found[taught.target]!;

  const others = rivalsOf(sign).map(({ rival, lead }) => {
    const other = recogniser.placeSounds(samples, codesInFull(taught, codeOf(rival, 'r')));
    let ahead = lead + (other ? misfitOf(other) - misfitOf(placed) : 1);
    if (sign === 'θ') ahead += softness(samples, own);
    if (rival === 'θ') ahead -= softness(samples, own);
    return { ahead, score: other?.words[0] ? wordScore(other.words[0], strayOf(other)) : 0 };
  });
  const ahead = Math.min(...others.map((other) => other.ahead));
  const ownScore = Math.min(
    EVEN + ahead * (ahead > 0 ? SLOPE.right : SLOPE.wrong),
    scoreOf(own.misfit + stray - FORGIVEN),
  );

  const score = wordScore(placed.words[0], stray);
  const best = Math.max(score, ...others.map((other) => other.score));
  // If the word wasn't heard, its sounds get no higher score than the word, because they may come from a
  // different word.
  const limit = (value: number) => Math.min(best < HEARD.word ? best : 1, Math.max(LEAST, value));
  return {
    word: taught.word,
    start,
    end: start + seconds,
    score,
    sounds: found.map(({ misfit }, at) => ({
      code: taught.sounds[at]!.code,
      score: limit(at === taught.target ? ownScore : soundScore(misfit + stray)),
    })),
  };
}
