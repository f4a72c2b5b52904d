import { ONBOARD_TYPE } from '#/constants/onboarding-codes';
import type { NewProfile } from '#/features/account/accounts/store/actions';
import type { OnboardingAnswers } from '#/features/onboarding/first-questions/requests';

/** All answers that a new learner has given. `spoken` is the one that they said aloud. */
export const onboardingAnswers = (
  { name, age, level, motivation, source }: NewProfile,
  spoken?: string,
): OnboardingAnswers => ({
  onboarding_answers: [
    { type: ONBOARD_TYPE.TYPE_USERNAME, answer: name },
    { type: ONBOARD_TYPE.TYPE_AGE, answer: age },
    { type: ONBOARD_TYPE.TYPE_LEVEL, answer: level },
    { type: ONBOARD_TYPE.TYPE_MOTIVATION, answer: motivation },
    { type: ONBOARD_TYPE.TYPE_SOURCE, answer: source },
    { type: ONBOARD_TYPE.TYPE_QUESTION, answer: spoken },
  ],
});
