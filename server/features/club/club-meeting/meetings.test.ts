/** @jest-environment node */
import { EventEmitter } from 'node:events';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { Readable } from 'node:stream';

import { Element } from 'ltx';

import { Connection } from '../../../../src/features/club/club-meeting/connection';
import type { Learner } from '../../../core/learner';
import { passFor } from '../../../core/passes';
import { openClub, openLine } from '../club-base/fake-line';
import type { Speak } from './bridge';
import { letIn, openMeetings } from './meetings';

/** The open connections to the bridge. */
const mockLines = new Set<{ speak: Speak; heard: unknown[] }>();
// Jest lifts this call above the imports, so the factory may use outer variables only if their
// names begin with "mock". Opening a line adds it to the set and closing removes it, so the set
// shows who is still connected.
jest.mock('./bridge', () => ({
  async openLine(speak: Speak) {
    const heard: unknown[] = [];
    const line = { speak, heard };
    mockLines.add(line);
    const keys = {
      ufrag: 'u',
      pwd: 'p',
      fingerprint: { algorithm: 'a', value: 'v' },
      candidates: [],
    };
    const send = (sound: unknown) => heard.push(sound);
    return { ...keys, send, isOpen: () => true, close: async () => mockLines.delete(line) };
  },
}));

// Streams and promises need these three to run for real, and `settled` waits with `setImmediate`.
// Timeouts stay fake, so that a test can step through the seconds after a page closes.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));
afterEach(() => jest.useRealTimers());

const settled = async () => {
  // Gives pending promises and stream events 20 turns of the event loop, without moving the fake
  // clock.
  for (let turn = 0; turn < 20; turn++) await new Promise((resolve) => setImmediate(resolve));
};

/** Connects learners with the app's own code, but without a network. */
function openRoom() {
  const { learners, club, ...visitors } = openClub();
  const answer = openMeetings(learners);
  const closedPages = new Set<string>();
  const waiting = new Map<EventEmitter, string>();

  // Passes each request straight to the server's handler. The promise resolves when the handler
  // ends the response, so a request that the server holds open stays pending.
  globalThis.fetch = jest.fn((address: string, { body }: { body: string }) => {
    const request = Object.assign(Readable.from([Buffer.from(body)]), { url: address });
    return new Promise((resolve, reject) => {
      // A closed page gets no answer: the promise never settles, and the request doesn't reach the
      // server.
      if (closedPages.has(address)) return;
      let status = 200;
      const response: EventEmitter = Object.assign(new EventEmitter(), {
        writeHead: (code: number) => ((status = code), response),
        end(text = '') {
          waiting.delete(response);
          resolve({ ok: status === 200, status, text: async () => text });
        },
      });
      // Must come before the handler runs. `end` removes this entry, so adding it afterwards could
      // leave a finished response in the map.
      waiting.set(response, address);
      answer(request as unknown as IncomingMessage, response as unknown as ServerResponse).catch(
        reject,
      );
    });
  }) as unknown as typeof fetch;

  async function connect(learner: Learner, room = 'room-1', pass = passFor(learner, room)) {
    const address = `/http-bind?room=${room}&token=${pass}`;
    const connection = new Connection(address, 'server');
    const heard: string[] = [];
    connection.onStanza = ({ name, attrs }) =>
      heard.push([name, attrs.type, attrs.from].filter(Boolean).join(' '));
    const isOpen = await connection.open().then(
      () => true,
      () => false,
    );
    const nick = connection.jid.slice(0, 8);
    return {
      isOpen,
      nick,
      connection,
      join: () =>
        connection.send(new Element('presence', { to: `${room}@conference.server/${nick}` })),
      // Empties the list, so each check sees only what has come since the last one.
      heard: () => heard.splice(0),
      closePage() {
        closedPages.add(address);
        for (const [response, from] of waiting) if (from === address) response.emit('close');
      },
    };
  }
  const sit = (learner: Learner) => openLine(club, learner, 'room-1').say('/v2/room-1/join');
  return { ...visitors, room: club.rooms[0]!, connect, sit };
}

it('admits only learners who have a seat in the room and a pass for it', async () => {
  const { connect, sit, lan, minh } = openRoom();
  sit(lan);
  // Only the first try has both. Minh has a pass but no seat, and Lan's other passes are for
  // another room or empty.
  const tries = [
    connect(lan),
    connect(minh),
    connect(lan, 'room-1', passFor(lan, 'room-2')),
    connect(lan, 'room-1', ''),
  ];
  expect((await Promise.all(tries)).map(({ isOpen }) => isOpen)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

it('carries each voice until its speaker leaves or closes the page', async () => {
  const { connect, sit, lan, minh, room } = openRoom();
  const said: unknown[] = [];
  sit(lan);
  sit(minh);
  const first = await connect(lan);
  const second = await connect(minh);
  const from = (nick: string) => `room-1@conference.server/${nick}`;
  first.join();
  await settled();
  expect(first.heard()).toEqual([`presence ${from('focus')}`, `presence ${from(first.nick)}`]);
  second.join();
  await settled();
  expect(second.heard().slice(0, 3)).toEqual(
    ['focus', first.nick, second.nick].map((nick) => `presence ${from(nick)}`),
  );
  // While Lan was alone, no call came from focus. It comes now that there is a second member.
  expect(first.heard()).toEqual([`presence ${from(second.nick)}`, `iq set ${from('focus')}`]);
  const played = letIn(room, { id: 7, ssrc: 1, hear: (sound, _, who) => said.push([sound, who]) });
  const [own, other] = [...mockLines];
  own!.speak('Hi' as never, {} as never);
  played.speak('Hello' as never, {} as never);
  // Nobody gets their own voice back: Lan hears just the member, Minh hears both, and the member
  // hears Lan, together with Lan's id.
  expect([own!.heard, other!.heard, said]).toEqual([['Hello'], ['Hi', 'Hello'], [['Hi', lan.id]]]);

  second.closePage();
  jest.advanceTimersByTime(14_000);
  await settled();
  const gone = `presence unavailable ${from(second.nick)}`;
  expect(first.heard()).not.toContain(gone);
  // The others learn of a closed page after 15 seconds: not yet at 14, but with this one more.
  jest.advanceTimersByTime(1_000);
  await settled();
  expect(first.heard()).toContain(gone);
  expect([...mockLines]).toEqual([own]);
  // Leaving properly needs no such wait: the line is gone without the clock moving.
  await first.connection.close();
  expect(mockLines.size).toBe(0);
});
