/*
 * Checks, on a faked transport, that `savePopup` sends the popup's type and adds the device id
 * only without an access token.
 */
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';

import { savePopup } from './save-popup';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  // The device id is set even for the signed-in case, so its absence from the body proves that it
  // was left out.
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

it('sends the device id only for a guest', async () => {
  serve();
  await savePopup('COMMUNICATE_SUGGEST_LESSON');
  expect(lastSent().body).toMatchObject({ popup_type: 'COMMUNICATE_SUGGEST_LESSON' });
  expect(lastSent().body).not.toHaveProperty('device_id');
  GlobalVariable.accessToken = undefined;
  serve();
  await savePopup('LEARNING_BY_CHOICE');
  expect(lastSent().body.device_id).toBe('d1');
});
