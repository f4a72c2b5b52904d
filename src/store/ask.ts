import type { PayloadActionCreator } from '@reduxjs/toolkit';

import type { RequestPayload } from './answer';
import { store } from './store';

/** Sends a request and returns a promise of its result, for async code. Rejects with the `Failure`. */
export const ask = <Data, Result>(
  creator: PayloadActionCreator<RequestPayload<Data, Result>>,
  data: Data,
): Promise<Result> =>
  new Promise((resolve, reject) => {
    store.dispatch(
      creator({
        data,
        onSuccess: resolve,
        onFail: reject,
        onReplaced: () => reject({ cause: 'A newer request has taken over.' }),
      }) as never,
    );
  });
