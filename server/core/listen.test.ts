/** @jest-environment node */
import { once } from 'node:events';
import { get, request } from 'node:http';
import { connect, type AddressInfo } from 'node:net';

import { openBroker } from '../features/club/club-base/broker';
import { guessingEar } from '../speech/guess';
import { openLiveScoring } from '../speech/live-scoring';
import { receive } from './call';
import { openLearners } from './learners';
import { openServer, sendJson } from './listen';

const server = openServer({
  answer: async (asked, response) => sendJson(response, 200, (await receive(asked)).body),
  upgrades: [
    openLiveScoring(() => ({ ear: guessingEar })).upgrade,
    openBroker(openLearners()).upgrade,
  ],
});
beforeAll(() => once(server.listen(0), 'listening'));
afterAll(() => server.close());

const port = () => (server.address() as AddressInfo).port;

it.each([
  ['*%', 400],
  [':x/ovsocket/ovdiscuss-stream/1/2/websocket', 400],
  ['/client/ws/gop?raw_text=%,token=local', 400],
  ['/client/ws/gop?raw_text=Hello,token=wrong', 401],
  ['/ovsocket/ovdiscuss-stream/1/2/websocket?authentication=%', 404],
])('refuses a WebSocket connection to %s with %s', async (address, status) => {
  const socket = connect(port());
  socket.write(
    `GET ${address} HTTP/1.1\r\nHost: a\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n`,
  );
  expect(String(await once(socket, 'data'))).toMatch(`HTTP/1.1 ${status} `);
});

it('refuses a body that is too long before all of it has arrived, and keeps serving', async () => {
  const sent = request({ port: port(), method: 'POST' });
  const send = (bytes: Buffer) => new Promise((resolve) => sent.write(bytes, resolve));
  let status: number | undefined;
  sent.on('response', (response) => (status = response.statusCode));
  for (let megabytes = 0; !status && megabytes < 100; megabytes++)
    await send(Buffer.alloc(2 ** 20));
  expect(status).toBe(413);
  // Data that is still on its way must not break the connection.
  await send(Buffer.alloc(2 ** 20));
  sent.end();

  const [next] = await once(get({ port: port() }), 'response');
  expect(next.statusCode).toBe(200);
});
