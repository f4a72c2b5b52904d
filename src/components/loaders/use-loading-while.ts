import { useEffect } from 'react';

import { PATIENCE } from '#/utils/timing';

import { hideLoading, showLoading } from './loading-facade';

/** The whole app waits while this holds, but never for long: what comes later still opens. */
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
