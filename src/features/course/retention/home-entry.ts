import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { device } from '#/services/device-facts';
import { apiKeepingNulls } from '#/services/http/client';
import { request } from '#/store/request';
import { store } from '#/store/store';

import { saveRetentionSummary, type HomeEntry } from './requests';

interface HomeEntries {
  screens: HomeEntry[];
}

/**
 * Requests the screens that welcome a learner back. If the reply has no list of them, this adds an empty
 * one.
 */
async function fetchEntries(data: object) {
  // The screens send `tracking_data` back to the server unchanged, so it keeps its nulls.
  const reply = await apiKeepingNulls('tracking_data.*').get<Partial<HomeEntries> | undefined>(
    '/communicate/home_entry_screen',
    { ...device(), ...data },
  );
  return { ...reply, data: { ...reply.data, screens: reply.data?.screens ?? [] } };
}

/**
 * Asks the server whether a signed-in learner is welcomed back when the app starts, and with which screens.
 */
export const requestHomeEntryScreen = request('HOME_ENTRY_SCREEN', {
  send: fetchEntries,
  replaces: 'all',
  keep({ screens }) {
    const bottle = screens.find(
      ({ screen_type }) => screen_type === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE,
    );
    store.dispatch(saveRetentionSummary({ data: bottle ?? null }));
  },
});
