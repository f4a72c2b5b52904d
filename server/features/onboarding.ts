/*
 * Serves the questions of two versions of the onboarding from a JSON course file and stores the
 * answers that either one posts. Both POST routes share `keepAnswers`, so the reply is the same
 * fixed learning path whichever questions were asked.
 */
import type { Call } from '../call';
import course from '../course/onboarding.json';
import { Refusal, type Routes } from '../routes';

declare module '../learners' {
  interface Learner {
    onboardingAnswers?: unknown[];
  }
}

function keepAnswers({ learner, body }: Call) {
  if (!Array.isArray(body.onboarding_answers)) throw new Refusal(100, 'The answers are missing.');
  learner.onboardingAnswers = body.onboarding_answers;
  // A learner without an `onboarding` record still has the answers stored above.
  if (learner.onboarding) learner.onboarding.isAnswered = true;
  return {
    title: 'Lộ trình của bạn đã sẵn sàng',
    personalized_texts: [
      { text: 'Chọn chủ đề hợp với bạn' },
      { text: 'Sắp xếp bài học từ dễ đến khó' },
      { text: 'Chuẩn bị bài nói đầu tiên' },
    ],
  };
}

export const onboarding: Routes = {
  'GET /kivo/api/v2/onboarding': () => course.questions,
  'POST /kivo/api/v2/onboarding': keepAnswers,
  'GET /kivo/api/v1/onboarding/stage': () => course.stageQuestions,
  'POST /kivo/api/v1/onboarding/stage': keepAnswers,
};
