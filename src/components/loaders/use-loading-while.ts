import { useEffect } from 'react';

import { PATIENCE } from '#/utils/timing';

import { hideLoading, showLoading } from './loading-facade';

/** Only the loader goes after ten seconds: the caller's request continues, and may still open a screen. */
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
