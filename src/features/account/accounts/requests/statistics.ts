/*
 * Requests the statistics after unsaved results have had their chance to arrive, and spreads one
 * reply over two parts of the store.
 */
import { updateStatusShowNewYear } from '#/features/account/new-year/store/actions';
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import { store } from '#/store/store';

import { updateStatistic } from '../store/actions';
import type { ProfileStatistic } from '../store/statistic';

/** The version of the statistics that this app can read. */
const VERSION = { api_version: 'v3' };

/**
 * `VERSION` and the device fields come last, so they overwrite fields of the same name in `data`.
 */
export const fetchStatistic = (data?: object) =>
  api.get<ProfileStatistic>('/personal/statistic', { ...data, ...VERSION, ...guestDevice() });

export const getStatistic = request('GET_STATISTIC', {
  send: afterSaves(fetchStatistic),
  replaces: 'all',
  keep(data) {
    store.dispatch(updateStatistic({ data }));
    const isShowModalNewYear = data?.year_end_review_block;
    // Dispatched even if the reply has no block, so that an earlier offer doesn't stay.
    store.dispatch(updateStatusShowNewYear({ data: { isShowModalNewYear } }));
  },
});
