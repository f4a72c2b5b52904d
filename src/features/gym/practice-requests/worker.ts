import { saveProgress } from '#/components/saves/save-progress';
import { afterPause, answer, every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { practiceEndPoints } from './endpoints';
import * as shapes from './shapes';

export const practiceSaga = worker(
  latest(
    actions.requestDetailPractice,
    answer(practiceEndPoints.requestDetailPractice, { shape: shapes.topicDetail }),
  ),
  latest(
    actions.requestPracticeExercise,
    answer(practiceEndPoints.requestPracticeExercise, { shape: shapes.exercises }),
  ),
  every(actions.submitPractice, saveProgress(practiceEndPoints.submitPractice)),
  latest(
    actions.requestExerciseSummary,
    answer(practiceEndPoints.requestExerciseSummary, { shape: shapes.summary }),
  ),
  latest(
    actions.requestPracticeList,
    answer(practiceEndPoints.practiceList, { shape: shapes.topics }),
  ),
  latest(
    actions.requestPracticeListSearch,
    afterPause(answer(practiceEndPoints.practiceListSearch, { shape: shapes.found })),
  ),
  latest(actions.addTopicPractice, answer(practiceEndPoints.addTopicPractice)),
  latest(actions.requestSkipWord, answer(practiceEndPoints.skipWord)),
);
