import type * as Entering from '#/features/club/club-base/entering/enter-room';
import type * as Game from '#/features/club/club-game/open-game';

import { ACTIVITIES } from '../../../../server/features/club/club-base/activities';
import { note, world } from '../world';
import { learnerNamed, requestOf, type Line } from './server';
import { clientFor } from './stomp-client';

// Packages are loaded only once, because that takes long. Each phone loads only our own files.
const toolkit: unknown = jest.requireActual('@reduxjs/toolkit');

const FINE: Line = { isOffline: false, isWeak: false, stalledUntil: 0 };

/**
 * A learner's phone. It has its own copy of the app's code for club rooms, because the app keeps its
 * connection in a module.
 */
export function openPhone(name: string) {
  const clients = new Set<{ cut(): void }>();
  const line: Line = { ...FINE };
  let tellNetwork: (state: { isConnected: boolean }) => void = () => {};

  const netInfo = {
    addEventListener(tell: typeof tellNetwork) {
      tellNetwork = tell;
      tell({ isConnected: !line.isOffline });
      return () => {
        if (tellNetwork === tell) tellNetwork = () => {};
      };
    },
    fetch: async () => ({}),
  };

  const mocks = {
    '@react-native-community/netinfo': netInfo,
    '@reduxjs/toolkit': toolkit,
    '@stomp/stompjs': { Client: clientFor(name, line, clients) },
    'sockjs-client': function Socket(
      address: string,
      _: undefined,
      { sessionId }: { sessionId: () => string },
    ) {
      return { address, session: sessionId() };
    },
    '#/assets/sounds': { Sounds: {} },
    '#/components/toasts/toast-facade': { showError() {} },
    '#/features/club/club-base/club': { isMember: () => false },
    '#/features/club/club-base/requests': {
      getTokenJitsi: 'pass',
      getActivity: 'activities',
      finishClub() {},
    },
    '#/features/club/club-game/requests': {
      getDataClub: 'cards',
      saveResultClub() {},
      USAGE: 10_000,
    },
    '#/media/global-audio': { playAudio() {} },
    '#/platform/long-absence': { onLongAbsence: () => () => {} },
    '#/services/club-env': { clubEnv: { globalVariant: { API_URL: 'https://club.test' } } },
    '#/services/global-variable': { GlobalVariable: { deviceId: `${name}-` } },
    '#/store/ask': { ask: requestOf(name, line) },
    '#/store/store': {
      store: { dispatch() {}, getState: () => ({ club: { activities: ACTIVITIES } }) },
    },
  };
  for (const [file, mock] of Object.entries(mocks)) jest.doMock(file, () => mock);

  let app!: typeof Entering & typeof Game;
  jest.isolateModules(() => {
    app = {
      ...(require('#/features/club/club-base/entering/enter-room') as typeof Entering),
      ...(require('#/features/club/club-game/open-game') as typeof Game),
    };
  });

  return {
    app,
    name,
    /** The learner's id in the club. */
    id: () => learnerNamed(name).id,
    isOffline: () => line.isOffline,

    /** Forgets the lines of the last story. */
    reset() {
      Object.assign(line, FINE);
      clients.clear();
    },

    /** Loses the line for a while. The phone may know at once that it is offline, or notice it later. */
    goOffline() {
      if (line.isOffline) return;
      const { happens, between, pick } = world.lineDice;
      const short = pick(between(0, 3000), between(0, 30_000));
      const time = happens(0.1) ? between(60_000, 130_000) : short;
      note(`${name} loses the line for ${(time / 1000).toFixed(2)} seconds`);
      line.isOffline = true;
      for (const client of clients) client.cut();
      if (happens(0.5)) tellNetwork({ isConnected: false });
      setTimeout(() => {
        note(`${name} has a line again`);
        line.isOffline = false;
        line.isWeak = happens(0.5);
        tellNetwork({ isConnected: true });
      }, time);
    },
  };
}

export type Phone = ReturnType<typeof openPhone>;
