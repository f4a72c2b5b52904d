import { AppState, type AppStateStatus } from 'react-native';

import { complain, dropTimers, lookAtLine, settle, transmit, wait, world } from './world';

/** The learners' device, which starts the real app as often as they like. */

/** How long the device takes to read or write, in milliseconds. */
const DISK = 5;

const sealedStorage = {
  async read(name: string) {
    await wait(DISK);
    return world.disk.get(name) ?? null;
  },
  async write(name: string, text: string) {
    await wait(DISK);
    if (world.isFull) throw new Error('The device is full.');
    world.disk.set(name, text);
  },
};

/** The device knows when it is offline, but not when the line is bad. */
const netInfo = {
  addEventListener(tell: (state: { isConnected: boolean }) => void) {
    const look = () => {
      const isConnected = lookAtLine() !== 'offline';
      tell({ isConnected });
      if (!isConnected) timer = setTimeout(look, 100);
    };
    let timer = setTimeout(look, 1);
    return () => clearTimeout(timer);
  },
};

let hear: (state: AppStateStatus) => void = () => {};
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  hear = listener;
  return { remove() {} };
});
/** The learner returns to the app from another one. */
export const returnToApp = () => hear('active');

// Packages are loaded only once, because that takes long. Each start of the app loads only our own files.
for (const name of ['react-native', '@reduxjs/toolkit']) {
  const loaded: unknown = jest.requireActual(name);
  jest.doMock(name, () => loaded);
}
// Node's own is much faster than Expo's.
Object.assign(globalThis, { URL: jest.requireActual<typeof import('url')>('url').URL });

// Hooks are called without a component.
const react: object = jest.requireActual('react');
jest.doMock('react', () => ({ ...react, useState: (make: () => unknown) => [make()] }));
jest.doMock('react-redux', () => ({ useDispatch: () => app.dispatch }));

jest.doMock('@react-native-community/netinfo', () => ({ __esModule: true, default: netInfo }));
jest.doMock('#/platform/sealed-storage', () => ({ sealedStorage }));
jest.doMock('#/services/http/transport', () => ({ transmit }));
jest.doMock('#/services/problems', () => ({
  reportProblem(source: string, error: unknown) {
    if (!world.isFull) complain(`the app has reported a problem: ${source}, ${error}`);
  },
}));

jest.doMock('#/constants/settings', () => ({ settings: { API_URL: 'https://api.test' } }));
jest.doMock('#/platform/device', () => ({ appVersion: '1' }));
jest.doMock('#/services/device-facts', () => ({ device: () => ({}) }));
jest.doMock('#/services/http/request-log', () => ({ logRequest: () => () => {} }));
jest.doMock('#/services/monitoring', () => ({ monitoring: {} }));

/** Loads the files that the simulation calls. Nothing else here knows where they are. */
const load = () => ({
  ...(require('#/services/global-variable') as typeof import('#/services/global-variable')),
  ...(require('#/services/http/client') as typeof import('#/services/http/client')),
  ...(require('#/services/http/session') as typeof import('#/services/http/session')),
  ...(require('#/store/flags') as typeof import('#/store/flags')),
  ...(require('#/store/store') as typeof import('#/store/store')),
  ...(require('#/store/saves/collected-saves') as typeof import('#/store/saves/collected-saves')),
  ...(require('#/store/saves/earning') as typeof import('#/store/saves/earning')),
  ...(require('#/store/saves/save-progress') as typeof import('#/store/saves/save-progress')),
  ...(require('#/store/saves/sending') as typeof import('#/store/saves/sending')),
  ...(require('#/store/saves/unsent') as typeof import('#/store/saves/unsent')),
  ...(require('#/store/saves/watch-learner') as typeof import('#/store/saves/watch-learner')),
  ...(require('#/features/roads/learning-energy/requests') as typeof import('#/features/roads/learning-energy/requests')),
});

function open() {
  const { api, earning, flagSlices, progressRequest, startStore, store, ...loaded } = load();
  const { GlobalVariable } = loaded;
  void startStore([{ slices: flagSlices }]);
  // Like many requests, this one has another form for guests.
  const post = (data: object) =>
    api.post('save', { ...data, isGuest: !GlobalVariable.accessToken });
  return {
    ...loaded,
    dispatch: store.dispatch,
    saveResult: progressRequest('SAVE_RESULT', post),
    saveEnd: progressRequest('SAVE_END', post, { isEnd: true }),
    saveGame: progressRequest('SAVE_GAME', (data: object) => api.club.post('game', data)),
    earnEnd: earning('EARN_END', post),
    earnPoints: earning('EARN_POINTS', post, { isPoints: true }),
  };
}

/** The running app. */
export let app: ReturnType<typeof open>;

/** Starts the app. If it was open, it closes first, and all that it was doing is lost. */
export async function startApp() {
  await settle();
  dropTimers();
  world.starts.push(Date.now());
  jest.isolateModules(() => {
    app = open();
  });
}
