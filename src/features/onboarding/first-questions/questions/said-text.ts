import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import { escapePattern, getTextIndexByTag } from '#/utils/texts';

import type { OnboardingQuestion } from '../records';

/** The name without blanks at its ends, and without the words that nobody is called by. */
export function maskName(typed: string, questions: readonly OnboardingQuestion[] = []) {
  const name = typed.trim();
  const question = questions.find(({ type }) => type === ONBOARD_TYPE.TYPE_USERNAME);
  const words = question?.data?.black_list_word?.filter(Boolean) ?? [];
  if (!words.length) return name;
  const pattern = new RegExp(words.map(escapePattern).join('|'), 'gi');
  return name.replace(pattern, (word) => '*'.repeat(word.length));
}

/** What Quibo says, to the learner by name, and the words that stand out in it. */
export function sayTo(name: string, text = '') {
  // A function: "$&" in a name means nothing.
  const words = text
    .replace('%username%', () => name)
    .trim()
    .replace(/\s+/g, ' ');
  return {
    content: words.replace(/<\/?g>/g, '') || '...',
    highlightSegments: getTextIndexByTag(words),
  };
}
