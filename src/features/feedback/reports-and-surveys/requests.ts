/*
 * Defines the two requests behind the feedback sheets: one loads the problems to choose from, the
 * other posts a finished report form. Both go to the `issue` path.
 */
import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { learnPath } from '#/services/http/paths';
import { request } from '#/store/request';
import { progressRequest } from '#/store/saves/save-progress';

import type { Origin } from './issue-report-form';

/** The problems that a learner can choose from. */
export interface Issues {
  issue?: string[];
}

/**
 * Without an access token, the query also has to say which device and product it comes from.
 */
export const getReportLearnAction = request('GET_REPORT_LEARN', {
  send: (data: Origin) =>
    api.getLearn<Issues>(
      learnPath('issue'),
      GlobalVariable.accessToken ? data : { ...data, ...guestDevice(), product: 'KV' },
    ),
});

/**
 * The form is sent as it is, so the caller has to fill it completely first.
 */
export const reportLearnAction = progressRequest('REPORT_LEARN', (form: FormData) =>
  api.authPostLearn(learnPath('issue'), form),
);
