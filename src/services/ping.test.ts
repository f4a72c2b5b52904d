import NetInfo from '@react-native-community/netinfo';

import { handleCheckPingNetwork, handleCheckPingSocket } from './ping';

jest.mock('#/constants/settings', () => ({
  settings: { API_URL: 'https://api.test', DOMAIN_GRPC: 'live.test:443' },
}));

const realFetch = globalThis.fetch;
const online = { isConnected: true, isInternetReachable: true };

/**
 * A fake server. `times` are the milliseconds that it takes to answer the first request, the second, and so
 * on.
 */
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
  ['leaves out the time for opening the connection', online, [900, 250, 260, 270], 250],
  ['ignores the delays of a busy phone', online, [50, 460, 30, 245], 30],
  ['assumes a good connection if the server does not answer', online, [50, 1500], 100],
  ['sends nothing while offline', { ...online, isConnected: false }, [], 100],
])('%s', async (_, state, times, expected) => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce(state as never);
  const asked = answerAfter(...times);
  const time = handleCheckPingNetwork();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await time).toBe(expected);
  expect(asked).toEqual(times.map(() => 'https://api.test'));
});

it('reaches a server whose address has no scheme', async () => {
  jest.mocked(NetInfo.fetch).mockResolvedValueOnce(online as never);
  const asked = answerAfter(1, 30, 30, 30);
  const time = handleCheckPingSocket();
  await jest.advanceTimersByTimeAsync(100);
  expect(await time).toBe(30);
  expect(asked[0]).toBe('https://live.test:443');
});
