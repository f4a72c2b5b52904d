import { settings } from '#/constants/settings';
import { api } from '#/services/http/client';
import { hideSecrets } from '#/utils/secrets';

import { request } from './request';

/** Posts an error report to the development team's webhook. @public */
export const sendErrorApp = request('SEND_ERROR_APP', {
  async send(data: { text: string }) {
    const address =
      settings.ENV === 'development' ? settings.WEBHOOK_ERROR_DEV : settings.WEBHOOK_ERROR_PROD;
    if (!address) throw { cause: 'This build names no address for error reports.' };
    return api.post(address, data);
  },
  replaces: 'all',
});

/** The action that reports a failure, with tokens, passwords and codes hidden. */
export const errorReport = (failure: object) =>
  sendErrorApp({ data: { text: `[FE]: ${JSON.stringify(hideSecrets(failure))}` } });
