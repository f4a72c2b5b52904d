import { call, delay } from 'redux-saga/effects';

import { GlobalVariable } from '#/services/global-variable';
import { markLearner } from '#/services/in-front';
import { ask } from '#/store/ask';
import { store } from '#/store/store';

import { getProfileUser } from './profile';

/** By the token of whoever it is about. */
const asked = new Map<string | undefined, Promise<unknown>>();

/** Asks who has signed in. All who wait for it share one request: a newer one would cut it off. */
export function learnWho() {
  const { accessToken } = GlobalVariable;
  const reply =
    asked.get(accessToken) ?? ask(getProfileUser, {}).finally(() => asked.delete(accessToken));
  asked.set(accessToken, reply);
  return reply;
}

/** False from a sign-in until the server has said who it was. */
export const isLearnerKnown = () => store.getState().user.profile.id !== undefined;

/** Milliseconds from the first failure to the next try. Each time it's twice as long. */
const ASKS_AGAIN_AFTER = 1000;

export function* insistOnWho(): Generator<unknown, void, never> {
  const isSameLearner = markLearner();
  for (let wait = ASKS_AGAIN_AFTER; isSameLearner() && !isLearnerKnown(); wait *= 2) {
    try {
      yield call(learnWho);
      return;
    } catch {
      yield delay(wait);
    }
  }
}
