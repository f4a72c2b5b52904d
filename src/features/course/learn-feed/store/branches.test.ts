/*
 * Runs `requestBranches` against a faked transport and checks the `branch` slice and the query
 * that was sent. The store is started once for the whole file, so state carries over from one test
 * to the next.
 */
import { STORAGE } from '#/constants/interface';
import { saveToStorage } from '#/platform/storage';
import { GlobalVariable } from '#/services/global-variable';
import { lastSent, serve, serveFailure } from '#/services/http/fake-server';
import { endSession } from '#/services/http/session';
import { transmit } from '#/services/http/transport';
import type { RawReply } from '#/services/http/types';
import { ask } from '#/store/ask';
import { logoutUser, startStore, store } from '#/store/store';

import { learnFeed } from '../feature';
import { requestBranches } from '../requests';

jest.mock('#/services/http/transport', () => ({ transmit: jest.fn() }));

beforeAll(() => startStore([learnFeed]));

beforeEach(() => {
  jest.mocked(transmit).mockReset();
  Object.assign(GlobalVariable, { accessToken: 'tok', deviceId: 'd1' });
});

const branch = () => store.getState().branch;

describe('the roads of a learner', () => {
  // The order of the rows matters. The first sets the flag to false, the next two expect it to
  // stay false because their values aren't booleans, and the last sets it to true.
  it.each([
    ['false', false, false],
    ['a text', 'yes', false],
    ['nothing', undefined, false],
    ['true', true, true],
  ])(
    'come with a flag for live scoring of speech, which is ignored unless it is a boolean: %s',
    async (_, is_use_socket, isUseSocket) => {
      serve({ branches: [{ branch_id: 1 }], is_use_socket });
      await ask(requestBranches, {});
      expect(branch()).toEqual({ branches: [{ branch_id: 1 }], isLoading: false, isUseSocket });
    },
  );

  it('are removed when they can’t be loaded, and the loading state ends', async () => {
    serveFailure();
    await expect(ask(requestBranches, {})).rejects.toMatchObject({ status: 500 });
    // The flag is still true from the last row above: a failure empties the list but leaves the
    // flag alone.
    expect(branch()).toEqual({ branches: [], isLoading: false, isUseSocket: true });
  });

  it('aren’t changed by a late reply for a learner who has signed out', async () => {
    let arrive!: (reply: RawReply) => void;
    jest.mocked(transmit).mockReturnValueOnce(new Promise((resolve) => (arrive = resolve)));
    const late = ask(requestBranches, {});
    // The request awaits the install's origin before it is sent. This pause lets it reach the
    // transport and take the pending promise before the session ends.
    await new Promise(setImmediate);
    await endSession(async () => void store.dispatch(logoutUser()));
    serve({ branches: [{ branch_id: 2 }] });
    await ask(requestBranches, {});

    arrive({ status: 200, data: { status: 200, data: {} }, headers: {} });
    await expect(late).rejects.toMatchObject({ problem: 'SESSION_ENDED' });
    // The late request fails, but it is no longer the latest one, so its `onFail` doesn't empty
    // the new learner's list.
    expect(branch().branches).toEqual([{ branch_id: 2 }]);
  });

  it.each([
    ['{"network":"web","adid":"a1"}', { adjust_network: 'web', adjust_id: 'a1' }],
    ['{"network":', {}],
  ])(
    'are requested with the origin of the install, if it can be read: %s',
    async (stored, fields) => {
      GlobalVariable.accessToken = undefined;
      await saveToStorage(STORAGE.adjust, stored);
      serve({});
      await ask(requestBranches, {});
      const { what, query } = lastSent();
      expect(what).toBe('GET /kivo/api/v1/kivo-open/learnfeed/branches');
      expect(query).toMatchObject({ device_id: 'd1', ...fields });
      // `toMatchObject` ignores additional fields, so the unreadable text needs this check that no
      // origin was sent.
      expect('adjust_network' in query).toBe('adjust_network' in fields);
    },
  );
});
