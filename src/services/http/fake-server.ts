import { settings } from '#/constants/settings';

import { transmit, type Transmission } from './transport';

const { problemOf } = jest.requireActual<typeof import('./transport')>('./transport');

Object.assign(settings, { API_URL: 'https://api.test' });

/** Sets the server's next reply, in tests that mock `#/services/http/transport`. */
export const serve = (data?: unknown, body: object = {}) =>
  jest.mocked(transmit).mockResolvedValueOnce({
    status: 200,
    data: { status: 200, data, ...body },
    headers: {},
  });

/** Makes the next request fail with an error of the server. */
export const serveFailure = (status = 500, body: object = {}) =>
  jest.mocked(transmit).mockResolvedValueOnce({
    status,
    problem: problemOf(status),
    data: { status, ...body },
    headers: {},
  });

const read = ({ method, url, body }: Transmission) => {
  const { pathname, searchParams } = new URL(url);
  return {
    what: `${method} ${pathname}`,
    query: Object.fromEntries(searchParams),
    body: typeof body === 'string' ? JSON.parse(body) : undefined,
  };
};

/** The requests so far, oldest first. */
export const sent = () =>
  jest.mocked(transmit).mock.calls.map(([transmission]) => read(transmission));
export const lastSent = () => sent().at(-1)!;
