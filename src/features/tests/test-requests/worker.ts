/*
 * Connects the stage test actions to their endpoints. Every answer is saved, so quick answers
 * don't displace each other, whereas for the test and its result only the latest request counts.
 * Both replies have a shape to match.
 */
import { saveProgress } from '#/components/saves/save-progress';
import { answer, every, latest, worker } from '#/store/requests';

import * as actions from './actions';
import { testFinishEndPoints } from './endpoints';
import * as shapes from './shapes';

export const testFinishSaga = worker(
  every(actions.saveDataTestFinishAction, saveProgress(testFinishEndPoints.saveDataTestFinish)),
  latest(
    actions.summaryTestFinishAction,
    answer(testFinishEndPoints.summryTestFinish, { shape: shapes.stageTestResult }),
  ),
  latest(
    actions.requestTestFinish,
    answer(testFinishEndPoints.requestDataTestFinish, { shape: shapes.stageTest }),
  ),
);
