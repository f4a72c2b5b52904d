import { guestDevice } from '#/services/device-facts';
import { GlobalVariable } from '#/services/global-variable';
import { api } from '#/services/http/client';
import { learnPath } from '#/services/http/paths';
import type { ApiResponse } from '#/services/http/types';
import { request } from '#/store/request';

const whole = (reply: ApiResponse) => reply;

/** The kinds of problem that a learner can pick from; answered with the whole reply. */
export const getReportLearnAction = request('GET_REPORT_LEARN', {
  send: (data: { feature?: string; screen?: string }) =>
    api.getLearn(
      learnPath('issue'),
      GlobalVariable.accessToken ? data : { ...data, ...guestDevice(), product: 'KV' },
    ),
  give: whole,
});

/** Answered with the whole reply. */
export const reportLearnAction = request('REPORT_LEARN', {
  send: (form: FormData) => api.authPostLearn(learnPath('issue'), form),
  replaces: 'none',
  give: whole,
});
