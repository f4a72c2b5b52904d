import { getStorage, saveToStorage } from '#/platform/storage';
import { withoutNulls } from '#/utils/nulls';

import type { ClubConversation } from '../records';

/** The storage key of the conversation with the club's own team, which exists only on the device. */
const KEY = 'RUVI';

const firstRecord = () => ({
  type: 'ADMIN',
  nickname: 'Team RUVI',
  latest_text: 'Chào mừng bạn đến với Club',
  isTick: true,
  latest_text_created_at: new Date().toISOString(),
  read: false,
  avatar: null,
  club_user_id: null,
});

const save = (record: object) => saveToStorage(KEY, JSON.stringify(record));

/**
 * Loads the conversation, or creates it. If it can't be read, a fresh one is used but not saved, so that the
 * stored one survives.
 */
async function load(): Promise<object> {
  try {
    const text = await getStorage(KEY);
    if (text) return JSON.parse(text) as object;
  } catch {
    return firstRecord();
  }
  const record = firstRecord();
  void save(record);
  return record;
}

export const loadTeam = async () => withoutNulls(await load()) as ClubConversation;

export const markTeamRead = async () => save({ ...(await load()), read: true });
