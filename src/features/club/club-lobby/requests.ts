import { APP } from '#/features/club/club-base/records';
import { clubPath } from '#/features/club/club-base/requests';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';

import type { RoomCensusEntry } from './records';

/** Loads the rooms, and who is in them. Requests may overlap, and the last reply wins. */
export const getListRoomAction = request('GET_LIST_ROOM_ACTION', {
  replaces: 'none',
  send: () =>
    api.club.get<{ rooms?: RoomCensusEntry[] }>(clubPath('club/room-census'), { version: 'v2' }),
  shape: (v) => v.object({ rooms: records(v) }),
});

/** Loads the address of the film that explains the club. */
export const getVideoDemoClub = request('GET_VIDEO_DEMO', {
  send: () => api.club.get<string>(clubPath('club/instruction_video')),
  shape: (v) => v.pipe(v.string(), v.nonEmpty()),
});

const WELCOME = clubPath('club/user/instruction_video');
const onDevice = () => ({ user_from: APP, device_id: GlobalVariable.deviceId });

export const getStatusWatchDemo = request('GET_STATUS_WATCH_DEMO', {
  send: () => api.club.get<{ is_watch_instruction_video?: boolean }>(WELCOME, onDevice()),
});

/** Saves that the newcomer has seen the welcome. */
export const saveWatchDemo = request('SAVE_WATCH_GUIDE', {
  replaces: 'none',
  send: () => api.club.put(WELCOME, onDevice()),
});

/** Tells the server that the learner has no chat open now. */
export const resetPosition = request('RESET_POSITION', {
  replaces: 'none',
  send: () => api.club.get(clubPath('chat/reset_user_chat_position'), { user_from: APP }),
});
