import { currentSession } from '#/services/http/session';
import { markLearner } from '#/services/in-front';
import { ask } from '#/store/ask';
import { store } from '#/store/store';

import { getProfileUser } from './profile';

/** The profile requests that are under way, by session. */
const asked = new Map<object | null, Promise<unknown>>();

/** Asks the server who has signed in. All callers share one request, because a newer one would replace it. */
export function learnWho() {
  const session = currentSession();
  const reply = asked.get(session) ?? ask(getProfileUser, {}).finally(() => asked.delete(session));
  asked.set(session, reply);
  return reply;
}

/** Whether the server has said who is learning. False after a sign-in until the profile has loaded. */
export const isLearnerKnown = () => store.getState().user.profile.id !== undefined;

/** Milliseconds from the first failure to the next attempt. The wait doubles each time. */
const ASKS_AGAIN_AFTER = 1000;

/** Asks who has signed in until the server has said it. Does nothing if that is known. */
export async function insistOnWho() {
  const isSameLearner = markLearner();
  for (let wait = ASKS_AGAIN_AFTER; isSameLearner() && !isLearnerKnown(); wait *= 2) {
    await learnWho().catch(() => {});
    await new Promise((resolve) => setTimeout(resolve, wait));
  }
}
