/** @jest-environment node */
import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { WebSocket } from 'ws';

import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { openBroker } from './broker';

/**
 * The broker and `ask` share these learners, so a changed token counts for both at once.
 */
const learners = openLearners();
const lan = learners.add({ token: 'lan', profile: { username: 'Lan' } });
const broker = openBroker(learners);
/**
 * A refused upgrade gets no HTTP answer, only a destroyed socket. The client sees this as
 * ECONNRESET.
 */
const server = createServer().on('upgrade', (request, socket, head) => {
  if (!broker.upgrade(request, socket, head)) socket.destroy();
});
// Port 0 lets the system choose a free port, which `connect` can read only once the server is
// listening.
beforeAll(() => once(server.listen(0), 'listening'));
afterAll(() => server.close());

const CLUB = '/ovsocket/ovstream/api/v1';

const passFor = async (room: string) => {
  const { body } = await ask(learners, `POST ${CLUB}/club/auth`, 'Bearer lan', { room });
  return body.data as string;
};

function connect(pass: string, session = 'phone1') {
  const { port } = server.address() as AddressInfo;
  const path = `/ovsocket/ovdiscuss-stream/123/${session}/websocket?authentication=${pass}`;
  const socket = new WebSocket(`ws://localhost:${port}${path}`);
  const heard: string[] = [];
  socket.on('message', (data) => heard.push(String(data)));
  // A NUL character ends each STOMP frame, and the array around it is the client's side of the
  // SockJS framing.
  const send = (frame: string) => socket.send(JSON.stringify([`${frame}\0`]));
  return { socket, heard, send };
}

it('survives invalid messages', async () => {
  const { socket, heard, send } = connect(await passFor('room-1'), '%zz');
  await once(socket, 'open');
  send('CONNECT\naccept-version:1.2\n\n');
  send('SUBSCRIBE\nid:1\ndestination:/ovtopic-stream/room-1/join\n\n');
  send('SUBSCRIBE\nid:2\ndestination:/nowhere\n\n');
  // The broker turns each of these into an object: the first three become empty, while "[1]"
  // becomes an object with the key 0 and the text one with a key per letter.
  for (const body of ['', 'no JSON', 'null', '[1]', '"text"']) {
    send(`SEND\ndestination:/app/ovdiscuss-stream/chat/normal_message\n\n${body}`);
  }
  send('SEND\ndestination:/app/ovdiscuss-stream/nowhere\n\n{}');
  send('SEND\ndestination:/app/ovdiscuss-stream/v2/room-1/join\nreceipt:last\n\n');
  // Frames are handled in the order sent, so the receipt for the last one shows that all the
  // earlier ones have been dealt with.
  while (!heard.some((text) => text.includes('RECEIPT'))) await once(socket, 'message');
  expect(heard).toEqual([
    'o',
    expect.stringContaining('CONNECTED'),
    expect.stringMatching(/MESSAGE.*Lan/),
    expect.stringContaining('receipt-id:last'),
  ]);

  // The broker logs the parsing error before it closes the connection. The mock keeps that out of
  // the test's output.
  jest.spyOn(console, 'error').mockImplementation();
  socket.send('not even a list');
  await once(socket, 'close');
});

it('closes a connection when its learner signs in on another device', async () => {
  const pass = await passFor('DEFAULT');
  const { socket, send } = connect(pass);
  await once(socket, 'open');
  lan.token = 'of another device';
  // The pass is checked again on each message, so this frame makes the broker notice the new token
  // without waiting for a ping.
  send('CONNECT\n\n');
  await once(socket, 'close');
  await expect(once(connect(pass).socket, 'open')).rejects.toHaveProperty('code', 'ECONNRESET');
  // Later tests sign in as "Bearer lan" again, so the token has to be restored.
  lan.token = 'lan';
});

it.each([
  ['GET /club/room-census', 200],
  ['GET /club/instruction_video', 200],
  ['GET /club/user/instruction_video', 200],
  ['PUT /club/user/instruction_video', 200],
  ['GET /club/user', 401],
  ['POST /club/auth', 401],
  ['GET /club/activity', 401],
  ['GET /chat/unread_messages', 401],
  ['GET /chat/conversations', 401],
  ['GET /chat/user_recommendation', 401],
  ['GET /chat/user_status', 401],
  ['GET /chat/chat_history', 401],
])("answers a guest's %s with status %i", async (route, status) => {
  // Puts the common path after the method, so "GET /club/user" becomes "GET
  // /ovsocket/ovstream/api/v1/club/user".
  const reply = await ask(learners, route.replace(' ', ` ${CLUB}`));
  expect(reply.httpStatus).toBe(status);
});

it("accepts a room's pass in place of the sign-in token", async () => {
  const path = `GET ${CLUB}/club/activity`;
  const { body } = await ask(learners, path, await passFor('room-1'));
  expect(body.data).toMatchObject([{ activity: 'guessing_word' }, { activity: 'mini_talk' }]);
  expect((await ask(learners, path, 'of.somebody.else')).httpStatus).toBe(448);
});
