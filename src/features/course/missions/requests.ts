import { device } from '#/services/device-facts';
import { api } from '#/services/http/client';
import { records } from '#/store/reply-shape';
import { request } from '#/store/request';
import { afterSaves } from '#/store/saves/after-saves';
import type { Id } from '#/utils/id';

import type { DiscoveryMissionList } from './records';

export const requestMyMission = request('REQUEST_MY_MISSION', {
  tellsOf: 'points of missions',
  send: afterSaves(() =>
    api.get<DiscoveryMissionList | undefined>('/discovery_mission/missions', device()),
  ),
  shape: (v) => v.optional(v.object({ missions: records(v) })),
});

/** Collects the points of a finished mission. */
export const receivePoint = request('RECEIVE_POINT', {
  isChange: true,
  changes: 'points of missions',
  send: (data: { mission_user_id: Id }) =>
    api.put('/discovery_mission/receive_score', { ...data, ...device() }),
});
