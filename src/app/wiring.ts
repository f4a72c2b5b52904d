import { showFailure } from '#/components/toasts/show-failure';
import { showError } from '#/components/toasts/toast-facade';
import { handleShowModalLogout } from '#/components/windows/popup-facade';
import { offerSteps } from '#/features/study/study-lessons/step-table';
import { setForcedSignOut } from '#/services/http/client';
import { handleLogout } from '#/services/session';
import { setFailureTeller } from '#/store/request';
import { setUnsavedTeller } from '#/store/saves/save-progress';
import { persistor } from '#/store/store';

import { features } from './mounted';

/**
 * Hides the navigator's warning that functions in a route's parameters can't be saved or written into an
 * address. This app does neither.
 */
function allowFunctionsInRoutes() {
  const { warn } = console;
  console.warn = (...parts: unknown[]) => {
    if (!/^Non-serializable values[^]*\(Function\)/.test(String(parts[0]))) warn(...parts);
  };
}

/**
 * Gives the lower layers of the code what they need from the layers above. It must run before the first
 * request.
 */
export function wire() {
  if (__DEV__) allowFunctionsInRoutes();
  offerSteps(features);
  setFailureTeller(showFailure);
  setUnsavedTeller(() => showError({ title: 'Chưa lưu được tiến trình học của bạn' }));
  setForcedSignOut((message) => {
    const looking = persistor.isSignInStored();
    void handleLogout();
    void looking.then((isStored) => {
      // If it isn't, the learner has signed out in another tab, and needs no notice of a strange device.
      if (isStored) handleShowModalLogout(message);
    });
  });
}
