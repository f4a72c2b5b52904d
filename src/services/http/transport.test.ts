import { transmit } from './transport';

it.each([
  [
    'reports a network error for JSON that breaks off',
    '{"data":{"words":["a',
    { data: null, problem: 'NETWORK_ERROR' },
  ],
  ['returns a plain text as it is', 'ok', { status: 200, data: 'ok' }],
])('%s', async (_, text, expected) => {
  globalThis.fetch = (async () => ({
    status: 200,
    headers: new Headers(),
    text: async () => text,
  })) as unknown as typeof fetch;
  const sent = { method: 'GET', url: 'https://api.test', headers: {}, timeout: 1000 };
  await expect(transmit(sent)).resolves.toEqual({ headers: {}, ...expected });
});
