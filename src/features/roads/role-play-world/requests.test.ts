import { settings } from '#/constants/settings';
import { serve, serveFailure } from '#/services/http/fake-server';
import { transmit } from '#/services/http/transport';
import { ask } from '#/store/ask';
import { flagSlices } from '#/store/flags';
import { startStore } from '#/store/store';
import { applyKey } from '#/utils/decrypt';

import { getRolePlayAction } from './requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));
jest.mock('#/services/problems');

beforeAll(() => startStore([{ slices: flagSlices }]));
beforeEach(() => void jest.mocked(transmit).mockReset());

describe('a request for a world', () => {
  const world = { environment: { color: '#00ff00' } };
  const scrambled = btoa(applyKey(settings.KEY_XOR_ENCODE, JSON.stringify(world)));
  const open = () => ask(getRolePlayAction, { topic_id: 4 });

  it.each([
    { is_encrypted: true, data: scrambled },
    { is_encrypted: false, data: world },
  ])('returns the world in the reply %j', async (envelope) => {
    serve(envelope);
    await expect(open()).resolves.toMatchObject({ scene: { color: '#00ff00' } });
  });

  it.each([{ is_encrypted: false, data: {} }, { is_encrypted: true, data: '***' }, undefined])(
    'fails if the reply is %j',
    async (envelope) => {
      serve(envelope);
      await expect(open()).rejects.toBeDefined();
    },
  );

  it('reports the problem if the server fails', async () => {
    serveFailure();
    await expect(open()).rejects.toMatchObject({ problem: 'SERVER_ERROR' });
  });
});
