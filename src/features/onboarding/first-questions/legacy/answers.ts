import { store } from '#/store/store';

import type { OnboardingAnswer } from './requests';

/** All that the learner has told on the way to their level. */
export function answersWith(level = ''): OnboardingAnswer[] {
  const { user, onboarding } = store.getState();
  return [
    { question_symbol: 'username', answer: user.profile?.name || onboarding.username },
    { question_symbol: 'level', answer: level },
    { question_symbol: 'age', answer: user.profile?.job ?? '' },
    { question_symbol: 'motivation', answer: user.profile?.motivation ?? '' },
  ];
}
