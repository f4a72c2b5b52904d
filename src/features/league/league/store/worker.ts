import type { Shape } from '#/store/reply-shape';
import { answer, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { learnbroadEndPoints } from './endpoints';

const learnResult: Shape = (v) => {
  const rows = v.optional(v.array(v.object({})));
  const standing = v.object({
    up_rank_users: rows,
    remain_rank_users: rows,
    down_rank_users: rows,
  });
  return v.nullish(v.object({ leaderboard: v.optional(standing) }));
};

export const leagueSaga = worker(
  latest(
    actions.requestLearnBroadResultLearn,
    answer(learnbroadEndPoints.requestDataLearnResult, { shape: learnResult }),
  ),
  latest(actions.requestResultLearn, answer(learnbroadEndPoints.requestDataSummaryResult)),
  latest(actions.requestRemindFriend, answer(learnbroadEndPoints.requestRemindFriend)),
);
