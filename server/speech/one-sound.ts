import { hissIn } from './hearing';
import type { Placed, Recogniser, Stretch } from './recogniser';
import { HEARD, scoreOf, soundScore, strayOf, wordScore } from './scale';
import { judgeUnheard, type JudgedWord } from './score';
import { codeOf } from './sounds';
import { codesIn, codesInFull, type TaughtWord } from './taught-words';

/**
 * Sounds that learners take for each other: a take is aligned with both. Where there is a number, the
 * first one wins although the second fits better by so much (misfit times seconds), since the course's
 * own voice brings them close together.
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

/** Every "s" and "t" hisses louder than this beside its vowel, and hardly a "θ" does. */
const SOFT_HISS = 0.1;

/** Misfit of the sound under study that is forgiven, since the other sounds tell more. */
const FORGIVEN = 5;

/** Where neither sound fits better, and how much the score moves where one does. */
const EVEN = 0.75;
const SLOPE = { right: 0.25, wrong: 0.5 };

/** No sound of a word that was heard gets less. */
const LEAST = 0.3;

const rivalsOf = (sign: string) =>
  CONFUSED.flatMap(([sound, other, lead = 0]) => {
    if (sound === sign) return [{ rival: other, lead }];
    return other === sign ? [{ rival: sound, lead: -lead }] : [];
  });

const misfitOf = ({ words, pauses }: Placed) =>
  [...words, ...pauses].reduce((sum, { misfit, seconds }) => sum + misfit * seconds, 0);

/** 1 for the softest hiss, -1 for the loudest. The recogniser hardly hears the difference. */
function softness(samples: Int16Array, { start, seconds }: Stretch) {
  const hiss = hissIn(samples, start - 0.03, start + seconds + 0.01);
  return Math.max(-1, Math.min(1, Math.log2(SOFT_HISS / hiss)));
}

/** Each sound of the word in its place. Americans say an "r" that the course doesn't teach. */
function soundsIn({ words }: Placed, taught: TaughtWord) {
  const left = [...words[0]!.sounds];
  return codesIn(taught).map((code) => {
    if (left[0]!.code !== code) left.shift();
    return left.shift()!;
  });
}

/** A word of the pronunciation course: what counts there is the one sound that it is there for. */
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
  // Another word may have the sound too.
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
