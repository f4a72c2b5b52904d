import { lastSent, serve } from '#/services/http/fake-server';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';

import { readNotiCampaign } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([{ slices: flagSlices }]));

it('marks a campaign as read', async () => {
  serve();
  await ask(readNotiCampaign, { id: 7 });
  expect(lastSent()).toMatchObject({
    what: 'PUT /usersv/api/v1/noti-campaign/7',
    body: { id: 7 },
  });
});
