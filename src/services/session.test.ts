import { createReducer } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';
import { getStorage, saveToStorage } from '#/platform/storage';
import { persistor, startStore, store } from '#/store/store';

import { clubEnv } from './club-env';
import { GlobalVariable } from './global-variable';
import { api } from './http/client';
import { transmit } from './http/transport';
import { setRoot } from './navigation';
import { ARRAY_TOPIC_LEARN } from './push-topics';
import { handleLogout } from './session';

jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: { read: async () => null, write: jest.fn() },
}));
jest.mock('#/platform/push/push-topics', () => ({}));
jest.mock('./navigation', () => ({ setRoot: jest.fn() }));
jest.mock('./http/transport', () => ({ transmit: jest.fn() }));

const user = createReducer({ access_token: '' }, (builder) =>
  builder.addCase('SIGN_IN', () => ({ access_token: 'tok' })),
);

it('saves the emptied store before a sign-out opens the start screen', async () => {
  await startStore([{ slices: { user } as never }]);
  store.dispatch({ type: 'SIGN_IN' });
  await persistor.flush();
  await saveToStorage(ARRAY_TOPIC_LEARN, '["a"]');
  Object.assign(GlobalVariable, { accessToken: 'tok', userId: 7, app_user_tier: 'PRO' });
  jest.mocked(transmit).mockResolvedValue({ status: 200, data: { status: 200 }, headers: {} });

  let written = () => {};
  jest.mocked(sealedStorage.write).mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        written = resolve;
      }),
  );
  const failures = [api.get('/before').catch(({ problem }) => problem)];
  const signedOut = handleLogout();
  failures.push(api.get('/meanwhile').catch(({ problem }) => problem));
  const again = handleLogout();
  await new Promise((resolve) => setImmediate(resolve));

  expect(sealedStorage.write).toHaveBeenLastCalledWith('root', '{"user":{"access_token":""}}');
  expect(setRoot).not.toHaveBeenCalled();
  written();
  await Promise.all([signedOut, again]);

  expect(await Promise.all(failures)).toEqual(['SESSION_ENDED', 'SESSION_ENDED']);
  expect(setRoot).toHaveBeenCalledTimes(1);
  expect(setRoot).toHaveBeenCalledWith('START_SCREEN');
  expect(GlobalVariable).toMatchObject({ accessToken: undefined, userId: undefined });
  expect(clubEnv.globalVariant?.accessToken).toBeUndefined();
  expect(await getStorage(ARRAY_TOPIC_LEARN)).toBeNull();
  await expect(api.get('/after')).resolves.toMatchObject({ status: 200 });
});
