import { answer, every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { bucketEndPoints } from './endpoints';

/** What changes a set is never cut off: each change hears of its own outcome. */
export const bucketSaga = worker(
  latest(
    actions.createBucket,
    answer(bucketEndPoints.createBucket, { shape: (v) => v.object({}) }),
  ),
  every(actions.addSentence, answer(bucketEndPoints.addSentence)),
  every(actions.removeSentence, answer(bucketEndPoints.removeSentence)),
  latest(actions.bucketPractice, answer(bucketEndPoints.bucketPractice)),
  every(actions.pronouncePracticeResult, answer(bucketEndPoints.pronouncePracticeResult)),
);
