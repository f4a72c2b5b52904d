/**
 * The club's message broker: STOMP 1.2 in the WebSocket framing of SockJS.
 *
 * What the client asks for below the prefix, each time with "?authentication=PASS":
 *   GET /info                       always first
 *   GET /SERVER/SESSION/websocket   the connection. The client makes up both names.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

import { FrameImpl, Parser, type IRawFrameType } from '@stomp/stompjs';
import { WebSocketServer, type WebSocket } from 'ws';

import type { Learners } from '../../../core/learners';
import { readPass } from '../../../core/passes';
import type { Club, Peer } from './club';
import { clubOf } from './clubs';
import { hear, isHeardBy, leave, listen } from './hall';

const PREFIX = '/ovsocket/ovdiscuss-stream';

/** Milliseconds after which a client that doesn't answer counts as gone. */
const PATIENCE = 15_000;

function recordOf(body: string): Record<string, unknown> {
  const value: unknown = body ? JSON.parse(body) : {};
  return value && typeof value === 'object' ? (value as Record<string, unknown>) : {};
}

let messages = 0;

/** Serves one line until it is closed. */
function welcome(
  socket: WebSocket,
  club: Club,
  learners: Learners,
  who: Omit<Peer, 'topics' | 'deliver'>,
) {
  /** The topics by the ids of their subscriptions. */
  const subscriptions = new Map<string, string>();

  function send(command: string, headers: Record<string, string>, body = '') {
    const frame = FrameImpl.marshall({ command, headers, body, escapeHeaderValues: true });
    // "a" and a JSON list of messages.
    if (socket.readyState === socket.OPEN) socket.send(`a${JSON.stringify([frame])}`);
  }

  const peer: Peer = {
    ...who,
    topics: new Set(),
    deliver(topic, body) {
      for (const [subscription, destination] of subscriptions) {
        if (destination !== topic) continue;
        const headers = { destination, subscription, 'message-id': `${++messages}` };
        send('MESSAGE', headers, JSON.stringify(body));
      }
    },
  };

  function take(raw: IRawFrameType) {
    const { command, headers, body } = FrameImpl.fromRawFrame(raw, true);
    const { id = '', destination = '', receipt } = headers;
    if (command === 'CONNECT') {
      // No heart-beats of STOMP: the page's clock may run faster than ours in journeys.
      send('CONNECTED', { version: '1.2', 'heart-beat': '0,0' });
    } else if (command === 'SUBSCRIBE' && isHeardBy(peer, destination)) {
      subscriptions.set(id, destination);
    } else if (command === 'UNSUBSCRIBE') subscriptions.delete(id);
    else if (command === 'SEND') hear({ club, peer, learners, body: recordOf(body) }, destination);
    peer.topics = new Set(subscriptions.values());
    if (command === 'SUBSCRIBE') listen({ club, peer, learners }, destination);
    // A client that says good-bye hangs up once it has its receipt.
    if (receipt) send('RECEIPT', { 'receipt-id': receipt });
  }

  club.peers.add(peer);
  const parser = new Parser(take, () => {});
  socket.send('o');
  // The client's messages are a JSON list without a letter before it.
  socket.on('message', (data) => {
    try {
      for (const part of JSON.parse(String(data)) as string[]) parser.parseChunk(part);
    } catch (error) {
      console.error('A line to the club breaks off.', error);
      socket.close();
    }
  });

  let isAlive = true;
  socket.on('pong', () => (isAlive = true));
  const check = setInterval(() => {
    if (!isAlive) return socket.terminate();
    isAlive = false;
    socket.ping();
  }, PATIENCE);
  socket.on('close', () => {
    clearInterval(check);
    club.peers.delete(peer);
    leave({ club, peer, learners });
  });
}

export function openBroker(
  learners: Learners,
  testDeviceOf?: (request: IncomingMessage) => string | undefined,
) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 100_000 });

  return {
    /** Answers "/info"; false for other requests. */
    answer(request: IncomingMessage, response: ServerResponse) {
      if (!request.url?.startsWith(`${PREFIX}/info`)) return false;
      // A build from another port asks with credentials, which "*" doesn't allow.
      response.setHeader('Access-Control-Allow-Origin', request.headers.origin ?? '*');
      response.setHeader('Access-Control-Allow-Credentials', 'true');
      response.setHeader('Content-Type', 'application/json; charset=utf-8');
      const entropy = Math.floor(Math.random() * 2 ** 32);
      const facts = { websocket: true, origins: ['*:*'], cookie_needed: false, entropy };
      response.end(JSON.stringify(facts));
      return true;
    },

    /** Takes a connection over; false for those of others, and without a pass. */
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const { pathname, searchParams } = new URL(request.url ?? '', 'http://local');
      const [, session] = /^\/[^/]+\/([^/]+)\/websocket$/.exec(pathname.slice(PREFIX.length)) ?? [];
      const pass = readPass(learners, searchParams.get('authentication') ?? '');
      if (!pathname.startsWith(PREFIX) || !session || !pass) return false;
      const who = {
        ...pass,
        session: decodeURIComponent(session),
        headers: request.headers as Peer['headers'],
      };
      const club = clubOf({ testDevice: testDeviceOf?.(request) });
      sockets.handleUpgrade(request, socket, head, (live) => welcome(live, club, learners, who));
      return true;
    },
  };
}
