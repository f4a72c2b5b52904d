import { store } from '#/store/store';

import type { OnboardingAnswer } from './requests';

/** All answers of the legacy onboarding: the given level, and the others from the store. */
export function answersWith(level = ''): OnboardingAnswer[] {
  const { user, onboarding } = store.getState();
  return [
    { question_symbol: 'username', answer: user.profile?.name || onboarding.username },
    { question_symbol: 'level', answer: level },
    { question_symbol: 'age', answer: user.profile?.job ?? '' },
    { question_symbol: 'motivation', answer: user.profile?.motivation ?? '' },
  ];
}
