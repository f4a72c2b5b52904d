import { put } from 'redux-saga/effects';

import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { device } from '#/services/device-facts';
import { apiKeepingNulls } from '#/services/http/client';
import { request } from '#/store/request';

import { saveRetentionSummary, type HomeEntry } from './requests';

interface HomeEntries {
  screens: HomeEntry[];
}

/** A learner who has nothing to come back to gets no list at all. */
async function fetchEntries(data: object) {
  // The screens post that record back as it came.
  const reply = await apiKeepingNulls('tracking_data.*').get<Partial<HomeEntries> | undefined>(
    '/communicate/home_entry_screen',
    { ...device(), ...data },
  );
  return { ...reply, data: { ...reply.data, screens: reply.data?.screens ?? [] } };
}

/** Which screen comes first for a learner who is signed in. */
export const requestHomeEntryScreen = request('HOME_ENTRY_SCREEN', {
  send: fetchEntries,
  replaces: 'all',
  *keep({ screens }) {
    const bottle = screens.find(
      ({ screen_type }) => screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE,
    );
    yield put(saveRetentionSummary({ data: bottle ?? null }));
  },
});
