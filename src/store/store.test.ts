import { createAction, createReducer } from '@reduxjs/toolkit';

import { sealedStorage } from '#/platform/sealed-storage';

import { logoutUser, persistor, startStore, store } from './store';

jest.mock('#/services/problems');

const stored: Record<string, string> = {};
jest.mock('#/platform/sealed-storage', () => ({
  sealedStorage: {
    read: jest.fn(async (name: string) => stored[name] ?? null),
    write: jest.fn(async (name: string, text: string) => {
      stored[name] = text;
    }),
  },
}));

const set = createAction<{ slice: string; fields: object }>('SET');

const slice = (name: string, initial: object) =>
  createReducer(initial, (builder) =>
    builder.addCase(set, (state, { payload }) =>
      payload.slice === name ? { ...state, ...payload.fields } : state,
    ),
  );

const slices = {
  user: slice('user', { token: '', profile: { name: null, age: 0 }, added: 'default' }),
  app: slice('app', { isOpen: false }),
} as never;

const state = () => store.getState() as unknown as Record<string, object>;

it('restores the persisted slices after a restart, and clears them on sign-out', async () => {
  stored.root = JSON.stringify({
    user: { token: 'a', profile: { name: 'An' } },
    app: { isOpen: true },
  });
  await startStore([{ slices }]);
  expect(state()).toEqual({
    // A new field starts from its default. A stored field replaces the default completely.
    user: { token: 'a', profile: { name: 'An' }, added: 'default' },
    app: { isOpen: false },
  });

  store.dispatch(set({ slice: 'user', fields: { token: 'b' } }));
  store.dispatch(set({ slice: 'app', fields: { isOpen: true } }));
  await persistor.flush();
  expect(JSON.parse(stored.root)).toEqual({
    user: { token: 'b', profile: { name: 'An' }, added: 'default' },
  });

  // A write that is still in progress must not bring the token back.
  store.dispatch(set({ slice: 'user', fields: { token: 'c' } }));
  store.dispatch(logoutUser());
  await persistor.flush();
  expect(JSON.parse(stored.root).user.token).toBe('');
  expect(state()).toMatchObject({
    user: { profile: { name: null, age: 0 } },
    app: { isOpen: false },
  });
});

it.each([
  ['is damaged', async () => '{"user":'],
  ['cannot be read', () => Promise.reject(new Error('broken'))],
])('starts with the defaults when the stored state %s', async (_, read) => {
  jest.mocked(sealedStorage.read).mockImplementation(read);
  store.dispatch(logoutUser());
  await startStore([{ slices }]);
  expect(state().user).toMatchObject({ token: '', added: 'default' });
});
