/**
 * The club's message broker. It speaks STOMP 1.2 in the WebSocket framing of SockJS.
 *
 * The client sends these requests, with `PREFIX` before the path and "?authentication=PASS" after it:
 *   GET /info                       comes first, and asks whether WebSockets are available
 *   GET /SERVER/SESSION/websocket   opens the connection. The client makes up SERVER and SESSION.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

import { FrameImpl, Parser, type IRawFrameType } from '@stomp/stompjs';
import { WebSocketServer, type WebSocket } from 'ws';

import type { Learners } from '../../../core/learners';
import { readPass } from '../../../core/passes';
import { leave, mayHear, take } from './addresses';
import type { Club, Peer } from './club';
import { clubOf } from './clubs';

const PREFIX = '/ovsocket/ovdiscuss-stream';
const CONNECTION = new RegExp(`^${PREFIX}/[^/]+/([^/]+)/websocket$`);

const DESTINATIONS = '/app/ovdiscuss-stream';
const TOPICS = '/ovtopic-stream/';

/**
 * How often connections are pinged, in milliseconds. One that hasn't answered by the next ping is closed.
 */
const PATIENCE = 15_000;

/** Parses the body of a message. Invalid JSON counts as an empty object. */
function recordOf(body: string): Record<string, unknown> {
  try {
    return { ...JSON.parse(body) };
  } catch {
    return {};
  }
}

let messages = 0;

/** Serves one connection until it closes or its pass expires. */
function serve(
  socket: WebSocket,
  club: Club,
  who: Omit<Peer, 'hears' | 'deliver'>,
  isAdmitted: () => boolean,
) {
  const { learners } = club;
  /** The topics that the client has subscribed to, by subscription id. */
  const subscriptions = new Map<string, string>();

  function send(command: string, headers: Record<string, string>, body = '') {
    const frame = FrameImpl.marshall({ command, headers, body, escapeHeaderValues: true });
    // SockJS expects "a" and a JSON array of messages.
    if (socket.readyState === socket.OPEN) socket.send(`a${JSON.stringify([frame])}`);
  }

  const peer: Peer = {
    ...who,
    hears: (topic) => [...subscriptions.values()].includes(topic),
    deliver(topic, body) {
      for (const [subscription, heard] of subscriptions) {
        if (heard !== topic) continue;
        const destination = `${TOPICS}${topic}`;
        const headers = { destination, subscription, 'message-id': `${++messages}` };
        send('MESSAGE', headers, JSON.stringify(body));
      }
    },
  };

  function subscribe(id: string, destination: string) {
    if (!destination.startsWith(TOPICS)) return;
    const topic = destination.slice(TOPICS.length);
    if (mayHear(peer, topic)) subscriptions.set(id, topic);
  }

  function read(raw: IRawFrameType) {
    const { command, headers, body } = FrameImpl.fromRawFrame(raw, true);
    const { id = '', destination = '', receipt } = headers;
    // STOMP heart-beats are off. In journeys, the page's clock may run faster than the server's, so the page
    // would miss heart-beats and take the connection for dead.
    if (command === 'CONNECT') send('CONNECTED', { version: '1.2', 'heart-beat': '0,0' });
    else if (command === 'SUBSCRIBE') subscribe(id, destination);
    else if (command === 'UNSUBSCRIBE') subscriptions.delete(id);
    else if (command === 'SEND' && destination.startsWith(DESTINATIONS)) {
      take({ club, peer, body: recordOf(body) }, destination.slice(DESTINATIONS.length));
    }
    learners.saveSoon();
    // A client that disconnects waits for this receipt before it closes the connection.
    if (receipt) send('RECEIPT', { 'receipt-id': receipt });
  }

  club.peers.add(peer);
  const parser = new Parser(read, () => {});
  socket.send('o');
  // Unlike the server, the client sends plain JSON arrays, without an "a" before them.
  socket.on('message', (data) => {
    if (!isAdmitted()) return socket.close();
    try {
      for (const part of JSON.parse(String(data)) as string[]) parser.parseChunk(part);
    } catch (error) {
      console.error('A connection to the club has failed.', error);
      socket.close();
    }
  });
  // Without a listener, any error would crash the server, even a message that is too long.
  socket.on('error', () => socket.terminate());

  let isAlive = true;
  socket.on('pong', () => (isAlive = true));
  const check = setInterval(() => {
    if (!isAlive || !isAdmitted()) return socket.terminate();
    isAlive = false;
    socket.ping();
  }, PATIENCE);
  socket.on('close', () => {
    clearInterval(check);
    leave(club, peer);
    learners.saveSoon();
  });
}

/** Opens the broker. `attend` is called with the learner's club before each connection opens. */
export function openBroker(learners: Learners, attend: (club: Club) => void = () => {}) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 100_000 });

  return {
    /** Answers requests for "/info". Returns false for all others. */
    answer(request: IncomingMessage, response: ServerResponse) {
      if (!request.url?.startsWith(`${PREFIX}/info`)) return false;
      // A build served from another port sends credentials, which the wildcard "*" doesn't allow.
      response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
      response.setHeader('Access-Control-Allow-Credentials', 'true');
      response.setHeader('Content-Type', 'application/json; charset=utf-8');
      const entropy = Math.floor(Math.random() * 2 ** 32);
      const facts = { websocket: true, origins: ['*:*'], cookie_needed: false, entropy };
      response.end(JSON.stringify(facts));
      return true;
    },

    /**
     * Accepts a WebSocket connection. Returns false if the address isn't the broker's or the pass isn't
     * valid.
     */
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const { pathname, searchParams } = new URL(`http://server${request.url}`);
      const session = CONNECTION.exec(pathname)?.[1];
      const pass = searchParams.get('authentication') ?? '';
      const holder = readPass(learners, pass);
      if (!session || !holder) return false;
      const who = { ...holder, session, headers: request.headers as Peer['headers'] };
      const club = clubOf({ learners, learner: holder.learner });
      attend(club);
      sockets.handleUpgrade(request, socket, head, (live) =>
        serve(live, club, who, () => !!readPass(learners, pass)),
      );
      return true;
    },
  };
}
