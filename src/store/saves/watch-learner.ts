import { AppState } from 'react-native';

import { currentSession, whenSessionSettled } from '#/services/http/session';

import { store } from '../store';
import { updateCopy } from './device-copy';
import { hurry } from './sending';
import { isTheirs, presentLearner, saves } from './unsent';
import { untilConnected } from './until-connected';

/** Tries at once, and again when the phone is online, because it may need a moment for that after a sleep. */
const takeAndSend = () => void updateCopy(true).then(hurry).then(untilConnected).then(hurry);

/**
 * Sends the saves that the device has kept for the current learner: at the start, after a sign-in, and when
 * the learner returns to the app. Returns a function that stops this.
 */
export function watchLearner() {
  let last: string | undefined;
  function look() {
    // The end of a sign-out doesn't change the store.
    if (currentSession() === null) {
      void whenSessionSettled().then(look);
      return;
    }
    const learner = presentLearner();
    if (learner === last) return;
    last = learner;
    // The device keeps the requests of a guest who has signed up in the form for their account.
    for (const save of [...saves].filter(isTheirs)) {
      Object.assign(save, { learner, request: save.compose() });
    }
    takeAndSend();
  }
  look();
  // When the learner returns, the last try may have been long ago, and another tab may have closed since.
  const returning = AppState.addEventListener('change', (state) => {
    if (state === 'active') takeAndSend();
  });
  const forget = store.subscribe(look);
  return () => {
    returning.remove();
    forget();
  };
}
