import { useEffect } from 'react';

import { hideLoading, showLoading } from './loading-facade';

/** The whole app waits while this holds. */
export const useLoadingWhile = (isBusy: boolean) =>
  useEffect(() => {
    if (!isBusy) return undefined;
    showLoading();
    return hideLoading;
  }, [isBusy]);
