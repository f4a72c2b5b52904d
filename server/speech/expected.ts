import type { Learner } from '../learners';

declare module '../learners' {
  interface Learner {
    /** What their step expects them to say. */
    expected?: readonly string[];
    /** Whatever else they say counts as the first of those. */
    isAskedOpenly?: boolean;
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
 * too: they count as the first of these.
 */
export function expectToHear(learner: Learner, sentences: readonly string[], isOpen = false) {
  learner.expected = sentences;
  learner.isAskedOpenly = isOpen || undefined;
}

export const expectedOf = ({ expected }: Learner) => (expected?.length ? expected : EVERYDAY);
