import NetInfo from '@react-native-community/netinfo';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { AppState } from 'react-native';

import { clubEnv } from '#/services/club-env';

import { openLearners } from '../../../../../server/core/learners';
import { passFor } from '../../../../../server/core/passes';
import { openBroker } from '../../../../../server/features/club/club-base/broker';
import { clubOf } from '../../../../../server/features/club/club-base/clubs';
import { makeConnection } from './make-connection';

// These tests use the local server's broker, over real sockets.

const learners = openLearners();
const learner = learners.add({ token: 'token', profile: { username: 'Lan' } } as never);
const pass = passFor(learner, 'DEFAULT');
const TOPIC = `list_room/${learner.id}`;

/** How soon the connection reconnects, in milliseconds. */
const RETURNS_AFTER = 50;

let server: Server;
let port = 0;
const sockets = new Set<Socket>();
const lines = () => [...clubOf({ learners, learner }).peers];
const tell = (body: unknown) => lines().forEach((line) => line.deliver(TOPIC, body as object));

async function startServer() {
  const broker = openBroker(learners);
  server = createServer((request, response) => {
    if (!broker.answer(request, response)) response.writeHead(404).end();
  });
  server.on('upgrade', (request: IncomingMessage, socket, head) => {
    if (!broker.upgrade(request, socket, head)) socket.destroy();
  });
  server.on('connection', (socket) => sockets.add(socket));
  await new Promise<void>((resolve) => server.listen(port, resolve));
  ({ port } = server.address() as AddressInfo);
  clubEnv.globalVariant = { API_URL: `http://localhost:${port}` };
}

async function stopServer() {
  const isClosed = new Promise((resolve) => server.close(resolve));
  sockets.forEach((socket) => socket.destroy());
  sockets.clear();
  await isClosed;
}

async function until(isTrue: () => boolean) {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
}

/** Waits until the connection is open. On a busy machine, that may take more than one attempt. */
const untilOpen = (line: ReturnType<typeof makeConnection>) => until(() => line.send('/anywhere'));

const pause = () => new Promise((resolve) => setTimeout(resolve, 3 * RETURNS_AFTER));

beforeEach(startServer);
afterEach(stopServer);

it('delivers each message once, even after the server has restarted', async () => {
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  const heard: unknown[] = [];
  let garbled = 0;
  const onConnect = jest.fn();
  const onLost = jest.fn();
  const end = line.subscribe(`/ovtopic-stream/${TOPIC}`, (message, isGarbled) => {
    heard.push(message);
    if (isGarbled) garbled++;
  });
  expect(line.send('/anywhere')).toBe(false);
  line.open(pass, { onConnect, onLost });
  await until(() => lines().some(({ hears }) => hears(TOPIC)));
  expect(line.send('/anywhere', {})).toBe(true);

  tell({ nickname: 'Mai', avatar: null });
  tell('a text');
  tell(undefined);
  await until(() => heard.length === 3);
  expect(heard).toEqual([{ nickname: 'Mai' }, {}, {}]);
  expect(garbled).toBe(1);

  await stopServer();
  await until(() => onLost.mock.calls.length > 0);
  expect(line.send('/anywhere')).toBe(false);
  await startServer();
  await until(() => lines().some(({ hears }) => hears(TOPIC)));
  expect(onConnect).toHaveBeenCalledTimes(2);
  tell({ nickname: 'Hoa' });
  await until(() => heard.length > 3);
  await pause();
  expect(heard.slice(3)).toEqual([{ nickname: 'Hoa' }]);

  end();
  await until(() => lines().every(({ hears }) => !hears(TOPIC)));
  const losses = onLost.mock.calls.length;
  line.close();
  await until(() => !lines().length);
  await pause();
  expect(lines()).toEqual([]);
  expect(onLost).toHaveBeenCalledTimes(losses);
});

it('ends up with one connection, however often it was opened while the server was down', async () => {
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  const onConnect = jest.fn();
  await stopServer();
  for (let visit = 0; visit < 3; visit++) line.open(pass, { onConnect });
  await pause();
  line.open(pass, { onConnect });
  await startServer();
  await until(() => lines().length > 0);
  await pause();
  line.open(pass, { onConnect });
  await pause();
  expect(lines()).toHaveLength(1);
  expect(onConnect).toHaveBeenCalledTimes(1);
  line.close();
  await until(() => !lines().length);
});

it('ignores messages that arrive over a connection after it was replaced', async () => {
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  const heard: unknown[] = [];
  line.subscribe(`/ovtopic-stream/${TOPIC}`, (message) => heard.push(message));
  line.open(pass);
  await until(() => lines().some(({ hears }) => hears(TOPIC)));
  const [first] = lines();
  line.close();
  line.open(pass);
  tell({ nickname: 'Mai' });
  await until(() => lines().some((each) => each !== first && each.hears(TOPIC)));
  tell({ nickname: 'Hoa' });
  await until(() => heard.length > 0);
  await pause();
  expect(heard).toEqual([{ nickname: 'Hoa' }]);
  line.close();
  await until(() => !lines().length);
});

it('disconnects as soon as the device loses its network, but not if it never had one', async () => {
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  const onLost = jest.fn();
  line.open(pass, { onLost });
  const [[report]] = jest.mocked(NetInfo.addEventListener).mock.calls.slice(-1) as [[jest.Mock]];
  await untilOpen(line);
  onLost.mockClear();
  // Some devices always report that they have no network. So the report only counts if the device had a
  // network before.
  report({ isConnected: false });
  await pause();
  expect(onLost).not.toHaveBeenCalled();
  report({ isConnected: true });
  report({ isConnected: false });
  await until(() => onLost.mock.calls.length > 0);
  expect(line.send('/anywhere')).toBe(false);
  line.close();
});

it('replaces a connection that may have died while the learner was in other apps', async () => {
  const watch = jest.spyOn(AppState, 'addEventListener');
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  const onLost = jest.fn();
  line.open(pass, { onLost });
  const report = watch.mock.lastCall![1];
  await untilOpen(line);
  onLost.mockClear();
  const clock = jest.spyOn(Date, 'now');
  const lookAway = async (ms: number) => {
    report('background');
    clock.mockReturnValue(Date.now() + ms);
    report('active');
    await pause();
  };
  await lookAway(30_000);
  expect(onLost).not.toHaveBeenCalled();
  await lookAway(61_000);
  expect(onLost).toHaveBeenCalledTimes(1);
  clock.mockRestore();
  line.close();
});

it('returns a function from `hold` that closes the current connection, but no later one', async () => {
  const line = makeConnection({ reconnectDelay: RETURNS_AFTER });
  line.open(pass);
  const close = line.hold();
  close();
  await pause();
  expect(lines()).toEqual([]);
  line.open(pass);
  close();
  await until(() => lines().length > 0);
  line.close();
  await until(() => !lines().length);
});

it('opens nothing if it has no token or is closed at once, and reports a refused token once', async () => {
  const line = makeConnection({ reconnectDelay: 0 });
  const onConnect = jest.fn();
  const onLost = jest.fn();
  line.open('', { onConnect, onLost });
  line.open(pass, { onConnect, onLost });
  line.close();
  await pause();
  expect(sockets.size + lines().length).toBe(0);

  line.open('of somebody else', { onConnect, onLost });
  await until(() => onLost.mock.calls.length > 0);
  await pause();
  expect(onLost).toHaveBeenCalledTimes(1);
  expect(onConnect).not.toHaveBeenCalled();
});
