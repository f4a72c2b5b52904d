import { request } from '#/store/request';
import type { Id } from '#/utils/id';

import { DUBS, read } from './learn-api';
import type { RerezOzaDetail } from './records';

/** Loads a film to dub. Each reply starts a new attempt, with its own `turn_play`. @public */
export const getRerezOzaDetail = request('REQUEST_VIDEO_DUB_DETAIL', {
  send: (data: { video_id?: Id }) => read<RerezOzaDetail>(`${DUBS}/detail`, data),
  shape: (v) =>
    v.object({ video: v.object({ id: v.union([v.number(), v.string()]), link: v.string() }) }),
  give: (reply) => reply,
});
