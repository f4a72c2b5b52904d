import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import { escapePattern, getTextIndexByTag } from '#/utils/texts';

import type { OnboardingQuestion } from '../records';

/** Trims the name, and masks forbidden words in it with asterisks. */
export function maskName(typed: string, questions: readonly OnboardingQuestion[] = []) {
  const name = typed.trim();
  const question = questions.find(({ type }) => type === ONBOARD_TYPE.TYPE_USERNAME);
  const words = question?.data?.black_list_word?.filter(Boolean) ?? [];
  if (!words.length) return name;
  const pattern = new RegExp(words.map(escapePattern).join('|'), 'gi');
  return name.replace(pattern, (word) => '*'.repeat(word.length));
}

/**
 * Returns what Quibo says, with the learner's name filled in, and the positions of the highlighted words.
 */
export function sayTo(name: string, text = '') {
  // The name is passed as a function, because in a plain string `replace` would treat "$&" as a pattern.
  const words = text
    .replace('%username%', () => name)
    .trim()
    .replace(/\s+/g, ' ');
  return {
    content: words.replace(/<\/?g>/g, '') || '...',
    highlightSegments: getTextIndexByTag(words),
  };
}
