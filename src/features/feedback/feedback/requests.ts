import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import type { ApiResponse } from '#/services/http/types';
import { request } from '#/store/request';

const issuePath = () => `learnext/api/v1/${GlobalVariable.accessToken ? '' : 'kivo-open/'}issue`;

const whole = (reply: ApiResponse) => reply;

/** The kinds of problem that a learner can pick from; answered with the whole reply. */
export const getReportLearnAction = request('GET_REPORT_LEARN', {
  send: (data: { feature?: string; screen?: string }) =>
    api.getLearn(
      issuePath(),
      GlobalVariable.accessToken ? data : { ...data, ...guestDevice(), product: 'KV' },
    ),
  give: whole,
});

/** Answered with the whole reply. */
export const reportLearnAction = request('REPORT_LEARN', {
  send: (form: FormData) => api.authPostLearn(issuePath(), form),
  replaces: 'none',
  give: whole,
});

/** One answer of the satisfaction survey. */
export const sendSurveyAnswer = (data: object) => api.post('communicate/content_feedback', data);
