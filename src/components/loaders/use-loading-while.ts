import { useEffect } from 'react';

import { PATIENCE } from '#/utils/timing';

import { hideLoading, showLoading } from './loading-facade';

/**
 * Shows the app-wide loader while `isBusy` is true, but no longer than ten seconds. The caller's request
 * continues after that, and may still open a screen.
 */
export const useLoadingWhile = (isBusy: boolean) =>
  useEffect(() => {
    if (!isBusy) return undefined;
    showLoading();
    const patience = setTimeout(hideLoading, PATIENCE);
    return () => {
      clearTimeout(patience);
      hideLoading();
    };
  }, [isBusy]);
