import { plainText } from '../../src/utils/texts';
import type { Learner } from '../core/learner';
import { ownName, withName } from '../core/own-name';
import type { Said } from './ear';
import { shareOf, wordsOf } from './spelling';

/** Shown to the learner in place of words that weren't understood. */
export const UNCLEAR = '…';

/** Words that are said so lightly that the ear misses them even in clear voices. */
const LIGHT = /^(a|an|the)$/;

const withoutLight = (text: string) =>
  wordsOf(text)
    .filter((word) => !LIGHT.test(word))
    .join(' ');

/** The share of a sentence that has to be heard. With less, many other sentences would fit as well. */
const ENOUGH = 0.8;

/**
 * Returns what was said, or undefined if too little of the sentence was heard. In that case, the learner may
 * have said another sentence with some of the same words.
 */
export const understood = (said?: Said) =>
  said && shareOf(withoutLight(said.sentence), withoutLight(said.text)) >= ENOUGH
    ? said
    : undefined;

/**
 * The sentence in plain text, with gaps for the words that weren't heard, because something else may have
 * been said there.
 */
export function withGaps({ sentence, text }: Said) {
  const heard = wordsOf(text);
  const words = plainText(sentence)
    .split(' ')
    .map((written) => {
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
  /** The position of the sentence that the step is asking for. */
  place: number;
  takes: number;
  /** The share of a sentence's words that must be heard for the step to accept it. */
  enough: number;
}

/**
 * What happens if the learner answers in their own words and isn't understood.
 *
 * - "askAgain": the answer counts as unheard, and the app asks for another take.
 * - "tell": the app receives `UNCLEAR`. In a talk, this counts as the learner's turn. An onboarding question
 *   asks the learner to rephrase the answer.
 */
export type IfUnclear = 'askAgain' | 'tell';

/** After this many takes, a drill moves on to its next sentence, whatever was said. */
const TAKES = 3;

declare module '../core/learner' {
  interface Learner {
    /** The sentences that the learner's step expects. */
    expected?: readonly string[];
    ifUnclear?: IfUnclear;
    /** Set if the step asks for these sentences one after the other. */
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
 * Sets the sentences that the learner's step expects, because speech-to-text only recognises sentences that
 * it is given. Features call this when the learner reaches a step. With an empty list, everyday sentences
 * are expected.
 *
 * By default, the step asks for the first sentence. With `enough`, it is a drill that asks for one sentence
 * after the other. With `ifUnclear`, the learner answers in their own words.
 */
export function expectToHear(
  learner: Learner,
  sentences: readonly string[],
  ifUnclear?: IfUnclear,
  enough?: number,
) {
  // If the previous step is saved late, this is called again for a drill that the learner has already begun.
  // The drill must not restart then.
  if (learner.drill && learner.expected === sentences) return;
  learner.drill = enough ? { place: 0, takes: 0, enough } : undefined;
  learner.expected = sentences;
  learner.ifUnclear = ifUnclear;
}

export function expectedOf(learner: Learner) {
  const sentences = learner.expected?.length ? learner.expected : EVERYDAY;
  return sentences.map((sentence) => withName(sentence, ownName(learner)));
}

/** The sentence that the learner is asked for. Undefined if they answer in their own words. */
export const dueIn = ({ expected = [], ifUnclear, drill }: Learner) =>
  ifUnclear ? undefined : (expected[drill?.place ?? 0] ?? expected.at(-1));

/**
 * Counts a take of a drill. The drill moves on when the step in the app does: after a pass or the last take.
 */
export function countDrillTake(drill: Drill, due: string, heard: string) {
  drill.takes += 1;
  if (drill.takes < TAKES && shareOf(due, heard) < drill.enough) return;
  drill.place += 1;
  drill.takes = 0;
}
