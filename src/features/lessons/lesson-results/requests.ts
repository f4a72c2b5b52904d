import { getStatistic } from '#/features/account/accounts/requests/statistics';
import { getResult } from '#/features/lessons/lesson-base/requests';
import { GlobalVariable } from '#/services/global-variable';
import { request } from '#/store/request';
import { store } from '#/store/store';

import type { LevelSummaryWord } from './logic/summary';

export const requestResultWord = request('REQUEST_RESULT_LEARN', {
  send: getResult<LevelSummaryWord>,
  keep() {
    if (GlobalVariable.accessToken) store.dispatch(getStatistic({}));
  },
});
