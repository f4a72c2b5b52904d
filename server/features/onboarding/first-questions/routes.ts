import type { Call } from '../../../core/call';
import { isGuest } from '../../../core/learner';
import { flowOf } from '../../../core/newcomers';
import { finishPart, pathMission } from '../../../core/progress';
import { Refusal } from '../../../core/refusal';
import type { Routes } from '../../../core/routes';
import { mediaFor } from '../../../course/media-for';
import { expectToHear } from '../../../speech/expected';
import {
  firstTopicCard,
  learningPath,
  questions,
  SPOKEN_QUESTION,
  stageQuestions,
} from './questions';

declare module '../../../core/learner' {
  interface Learner {
    onboardingAnswers?: unknown[];
  }
}

/** Whether the learner's onboarding has a question that is answered aloud. */
const isSpoken = ({ learner }: Call) => flowOf(learner)?.topic === 'B';

function askNewcomer(call: Call) {
  if (isSpoken(call)) expectToHear(call.learner, SPOKEN_QUESTION.answers, 'tell');
  return questions(mediaFor(call), isSpoken(call));
}

/**
 * An answer of the newer onboarding, which has a `type`, or of the legacy one, which has a
 * `question_symbol`.
 */
interface Answer {
  type?: string;
  question_symbol?: string;
  answer?: string;
}

const nameIn = (answers: Answer[]) =>
  answers
    .find(({ type, question_symbol }) => type === 'USERNAME' || question_symbol === 'username')
    ?.answer?.trim();

/**
 * Stores the answers and returns the learning path. Answers that are sent again replace the earlier ones.
 */
function keepAnswers(call: Call) {
  const { learner, body } = call;
  if (!Array.isArray(body.onboarding_answers)) throw new Refusal(100, 'The answers are missing.');
  learner.onboardingAnswers = body.onboarding_answers;
  learner.profile.username = nameIn(body.onboarding_answers) || learner.profile.username;
  if (learner.onboarding) learner.onboarding.isAnswered = true;
  if (flowOf(learner)?.isLate) finishPart(learner, pathMission, 0);
  const media = mediaFor(call);
  return {
    ...learningPath(media),
    ...(isSpoken(call) && { screen_situation_intro: firstTopicCard(media, isGuest(learner)) }),
  };
}

export const onboarding: Routes = {
  'GET /kivo/api/v2/onboarding': askNewcomer,
  'POST /kivo/api/v2/onboarding': keepAnswers,
  'GET /kivo/api/v1/onboarding/stage': (call) => stageQuestions(mediaFor(call)),
  'POST /kivo/api/v1/onboarding/stage': keepAnswers,
};
