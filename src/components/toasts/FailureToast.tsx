import { useEffect } from 'react';

import type { Failure } from '#/services/http/types';

import { toastRef } from '../overlay-refs';
import { GlobalToast } from './GlobalToast';
import { showFailure } from './show-failure';

/** For a window, which the app's own toast lies beneath. */
export function FailureToast({ failure }: { failure: Failure }) {
  useEffect(() => showFailure(failure), [failure]);
  return <GlobalToast ref={toastRef} />;
}
