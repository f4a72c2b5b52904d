/*
 * Ties the action for the situation to the endpoint that answers it.
 */
import { answer, latest } from '#/store/requests';

import { requestSituation } from './actions';
import { studyEndPoints } from './endpoints';

export const studySaga = latest(requestSituation, answer(studyEndPoints.requestSituation));
