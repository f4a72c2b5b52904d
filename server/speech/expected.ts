import type { Learner } from '../core/learner';
import { ownName, withName } from '../core/own-name';
import type { Said } from './ear';
import { shareOf, wordsOf } from './spelling';

/** What a learner reads in place of words that weren't understood. */
export const UNCLEAR = '…';

/** Said so lightly that the ear misses them in good voices too. */
const LIGHT = /^(a|an|the)$/;

const withoutLight = (text: string) =>
  wordsOf(text)
    .filter((word) => !LIGHT.test(word))
    .join(' ');

/** So much of a sentence has to be heard: scraps of many another one would fit it. */
const ENOUGH = 0.8;

/** Nothing where it may as well have been another sentence, with some words in common. */
export const understood = (said?: Said) =>
  said && shareOf(withoutLight(said.sentence), withoutLight(said.text)) >= ENOUGH
    ? said
    : undefined;

/** The sentence with gaps for the words that weren't heard: others may have been said there. */
export function withGaps({ sentence, text }: Said) {
  const heard = wordsOf(text);
  const words = sentence.split(' ').map((written) => {
    const parts = wordsOf(written);
    const isHeard = parts.every((part, at) => part === heard[at]);
    if (isHeard) heard.splice(0, parts.length);
    return { written, isHeard };
  });
  const shown = words.map(({ written, isHeard }, at) => {
    const isBetween = words[at - 1]?.isHeard && words[at + 1]?.isHeard;
    return isHeard || (isBetween && LIGHT.test(written)) ? written : UNCLEAR;
  });
  return shown.filter((word, at) => word !== UNCLEAR || shown[at - 1] !== UNCLEAR).join(' ');
}

interface Drill {
  /** Of the sentence that is due. */
  place: number;
  takes: number;
  /** The share of its words that the step lets pass. */
  enough: number;
}

/**
 * Where a learner answers in their own words, some answers aren't understood. Either they count as
 * unheard, and the app asks for another take, or it is told by `UNCLEAR`: talks go on with that, and
 * the newcomers' questions ask for other words.
 */
export type IfUnclear = 'askAgain' | 'tell';

/** After so many a drill goes on, whatever was said. */
const TAKES = 3;

declare module '../core/learner' {
  interface Learner {
    /** What their step expects them to say. */
    expected?: readonly string[];
    ifUnclear?: IfUnclear;
    /** Their step asks for one of those after the other. */
    drill?: Drill;
  }
}

const EVERYDAY = [
  'Yes.',
  'No.',
  'Hello.',
  'Goodbye.',
  'Thank you.',
  'Good morning.',
  'How are you?',
  'Nice to meet you.',
  'My name is {name}.',
  'I like to listen to music.',
  'I usually drink coffee in the morning.',
  'At the weekend I meet my friends and we cook together.',
  'I want to learn English because I would like to travel and work abroad.',
];

/**
 * Speech-to-text hears only sentences that it is given. A feature names those of a step when the
 * learner reaches it, and none when they have left it. Without `ifUnclear` the step asks for the
 * first of them, and with `enough` for one after the other.
 */
export function expectToHear(
  learner: Learner,
  sentences: readonly string[],
  ifUnclear?: IfUnclear,
  enough?: number,
) {
  // A late save may name the step once more in which the learner is already speaking.
  if (learner.drill && learner.expected === sentences) return;
  learner.drill = enough ? { place: 0, takes: 0, enough } : undefined;
  learner.expected = sentences;
  learner.ifUnclear = ifUnclear;
}

export function expectedOf(learner: Learner) {
  const sentences = learner.expected?.length ? learner.expected : EVERYDAY;
  return sentences.map((sentence) => withName(sentence, ownName(learner)));
}

/** The sentence that the learner is asked for, unless the answer is in their own words. */
export const dueIn = ({ expected = [], ifUnclear, drill }: Learner) =>
  ifUnclear ? undefined : (expected[drill?.place ?? 0] ?? expected.at(-1));

/** Follows the step, which moves on after a pass or the last take. */
export function countDrillTake(drill: Drill, due: string, heard: string) {
  drill.takes += 1;
  if (drill.takes < TAKES && shareOf(due, heard) < drill.enough) return;
  drill.place += 1;
  drill.takes = 0;
}
