import { showFailure } from '#/components/toasts/show-failure';
import { handleShowModalLogout } from '#/components/windows/popup-facade';
import { offerSteps } from '#/features/study/study-lessons/step-table';
import { setForcedSignOut } from '#/services/http/client';
import { handleLogout } from '#/services/session';
import { setFailureTeller } from '#/store/request';

import { features } from './mounted';

/**
 * Routes carry their next step as a function. The navigator warns developers that such a state
 * can't be stored or written into an address, and this app does neither.
 */
function allowFunctionsInRoutes() {
  const { warn } = console;
  console.warn = (...parts: unknown[]) => {
    if (!/^Non-serializable values[^]*\(Function\)/.test(String(parts[0]))) warn(...parts);
  };
}

/** Hands lower floors what lies above them. Runs before the first request. */
export function wire() {
  if (__DEV__) allowFunctionsInRoutes();
  offerSteps(features);
  setFailureTeller(showFailure);
  setForcedSignOut((message) => {
    void handleLogout();
    handleShowModalLogout(message);
  });
}
