import { answer, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { learnbroadEndPoints } from './endpoints';

export const leagueSaga = worker(
  latest(actions.requestLearnBroadResultLearn, answer(learnbroadEndPoints.requestDataLearnResult)),
  latest(actions.requestResultLearn, answer(learnbroadEndPoints.requestDataSummaryResult)),
  latest(actions.requestRemindFriend, answer(learnbroadEndPoints.requestRemindFriend)),
);
