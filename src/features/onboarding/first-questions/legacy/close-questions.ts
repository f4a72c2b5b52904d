import { SCREEN_NAME } from '#/constants/route-names';
import { GlobalVariable } from '#/services/global-variable';
import { closeAboveTabs, navigationRef, popToTop } from '#/services/navigation';

const { NAME_INPUT, QUESTION_JOB, MOTIVATION_SCREEN, QUESTION_LEVEL } = SCREEN_NAME;
const QUESTIONS: string[] = [NAME_INPUT, QUESTION_JOB, MOTIVATION_SCREEN, QUESTION_LEVEL];

/**
 * Closes all questions. Guests return to the screen with which the app has started, unless that is a question
 * itself. All others get home, because the start screen would only lead back to the questions.
 */
export function closeQuestions() {
  const lowest = navigationRef.getRootState()?.routes[0];
  if (GlobalVariable.accessToken || !lowest || QUESTIONS.includes(lowest.name)) closeAboveTabs();
  else popToTop();
}
