import type { Learner } from '../core/learner';
import { shareOf } from './spelling';

interface Drill {
  /** Of the sentence that is due. */
  place: number;
  takes: number;
  /** The share of its words that the step lets pass. */
  enough: number;
}

/** After so many a drill goes on, whatever was said. */
const TAKES = 3;

declare module '../core/learner' {
  interface Learner {
    /** What their step expects them to say. */
    expected?: readonly string[];
    /** Whatever else they say counts as the first of those. */
    isAskedOpenly?: boolean;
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
  'My name is Minh An.',
  'I like to listen to music.',
  'I usually drink coffee in the morning.',
  'At the weekend I meet my friends and we cook together.',
  'I want to learn English because I would like to travel and work abroad.',
];

/**
 * Speech-to-text hears only sentences that it is given. A feature names those of a step when the
 * learner reaches it, and none when they have left it. To an open question there are other answers
 * too: they count as the first of these. With `enough` the step asks for them in turn.
 */
export function expectToHear(
  learner: Learner,
  sentences: readonly string[],
  isOpen = false,
  enough?: number,
) {
  // A late save may name the step once more in which the learner is already speaking.
  if (learner.drill && learner.expected === sentences) return;
  learner.drill = enough ? { place: 0, takes: 0, enough } : undefined;
  learner.expected = sentences;
  learner.isAskedOpenly = isOpen || undefined;
}

export const expectedOf = ({ expected }: Learner) => (expected?.length ? expected : EVERYDAY);

export const dueIn = ({ expected = [], drill }: Learner) =>
  drill && (expected[drill.place] ?? expected.at(-1));

/** Follows the step, which moves on after a pass or the last take. */
export function countDrillTake(drill: Drill, due: string, heard: string) {
  drill.takes += 1;
  if (drill.takes < TAKES && shareOf(due, heard) < drill.enough) return;
  drill.place += 1;
  drill.takes = 0;
}
