import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import { hideSecrets } from '#/utils/secrets';

import { answer, latest, requestAction } from './requests';

/** A note to the app's makers that a learner could not go on. */
export const sendErrorApp = requestAction<{ text: string }>('SEND_ERROR_APP');

/** The report of a failure, without tokens, passwords and codes. */
export const errorReport = (failure: object) =>
  sendErrorApp({ data: { text: `[FE]: ${JSON.stringify(hideSecrets(failure))}` } });

async function reportError(data: { text: string }) {
  const address =
    settings.ENV === 'development' ? settings.WEBHOOK_ERROR_DEV : settings.WEBHOOK_ERROR_PROD;
  if (!address) throw { cause: 'This build names no address for error reports.' };
  return api.post(address, data);
}

export const errorReportSaga = latest(sendErrorApp, answer(reportError));
