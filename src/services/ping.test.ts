import NetInfo from '@react-native-community/netinfo';

import { handleCheckPingNetwork, handleCheckPingSocket } from './ping';

jest.mock('#/constants/settings', () => ({
  settings: { API_URL: 'https://api.test', DOMAIN_GRPC: 'live.test:443' },
}));

const realFetch = globalThis.fetch;
const online = { isConnected: true, isInternetReachable: true };

/** A server that takes the given times, in milliseconds, for one request after the other. */
function answerAfter(...times: number[]) {
  const asked: string[] = [];
  globalThis.fetch = ((address: string, { signal }: { signal: AbortSignal }) =>
    new Promise((resolve, reject) => {
      signal.addEventListener('abort', () => reject(new Error('aborted')));
      setTimeout(resolve, times[asked.push(address) - 1]);
    })) as typeof fetch;
  return asked;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  globalThis.fetch = realFetch;
});

it.each([
  ['leaves out what opening the connection takes', online, [900, 250, 260, 270], 250],
  ['leaves out what else keeps the phone busy', online, [50, 460, 30, 245], 30],
  ['takes a server that does not answer for a good one', online, [50, 1500], 100],
  ['asks nobody while offline', { ...online, isConnected: false }, [], 100],
])('%s', async (_, state, times, expected) => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce(state as never);
  const asked = answerAfter(...times);
  const time = handleCheckPingNetwork();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await time).toBe(expected);
  expect(asked).toEqual(times.map(() => 'https://api.test'));
});

it('reaches a server that is named without its scheme', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce(online as never);
  const asked = answerAfter(1, 30, 30, 30);
  const time = handleCheckPingSocket();
  await jest.advanceTimersByTimeAsync(100);
  expect(await time).toBe(30);
  expect(asked[0]).toBe('https://live.test:443');
});
