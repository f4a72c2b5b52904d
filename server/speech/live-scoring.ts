import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import { WebSocketServer, type WebSocket } from 'ws';

import defaults from '../../src/constants/setting-defaults.json';
import { toWav } from '../../src/media/microphone/wav';
import type { SpeakingScoreMessage } from '../../src/media/speech/types';
import { refuseConnection } from '../core/listen';
import type { Ear } from './ear';
import { loudnessOf, SAMPLE_RATE, samplesOf, toSamples, VOICE } from './hearing';
import { keepRecording } from './recordings';

const scoringToken = process.env.SCORING_TOKEN || defaults.SCORING_TOKEN;

/** The score from which an attempt counts as passed. */
const PASS = 0.75;

/** Milliseconds to wait before telling the app again that the learner is speaking. */
const TELL_EVERY = 500;

/** An attempt to say one text. Each has its own connection. */
export interface Turn {
  text: string;
  /** The number of audio chunks received so far. */
  chunks: number;
  /** Whether the learner has finished speaking. */
  hasEnded: boolean;
  audio_url?: string;
}

/** What a test wants the server to send at the end of a turn, in place of its own score. */
export interface SetTurn {
  messages: object[];
  /** Milliseconds between the end of the speech and the first message. */
  delay?: number;
}

/** The ear that listens to a turn, and the result that a test has set for it. */
interface Meeting {
  ear: Ear;
  set?: SetTurn;
}

export type MeetTurn = (request: IncomingMessage, turn: Turn) => Meeting;

/**
 * The parameters in an address, which are separated by commas. A comma that belongs to the text isn't
 * followed by a name and "=".
 */
function parametersOf(address: string): Record<string, string> | undefined {
  try {
    const query = decodeURIComponent(address.slice(address.indexOf('?') + 1));
    return Object.fromEntries(
      query.split(/,(?=[\w-]+=)/).map((pair) => {
        const end = pair.indexOf('=');
        return [pair.slice(0, end), pair.slice(end + 1)];
      }),
    );
  } catch {
    return undefined;
  }
}

async function judge(
  ear: Ear,
  { text, audio_url }: Turn,
  file: Buffer,
): Promise<SpeakingScoreMessage[]> {
  const score = await ear.score(samplesOf(file), text);
  if (!score) return [];
  return [{ result: { ...score, text }, audio_url, pass: score.total_score >= PASS }];
}

/** Listens until the learner has finished, sends the score, and closes the connection. */
function listen(socket: WebSocket, turn: Turn, host: string | undefined, { ear, set }: Meeting) {
  const chunks: Int16Array[] = [];
  let toldAt = 0;

  const send = (message: object) => socket.send(JSON.stringify(message));

  function hearChunk(bytes: Buffer) {
    const chunk = toSamples(bytes);
    chunks.push(chunk);
    turn.chunks += 1;
    if (set || loudnessOf(chunk) < VOICE || Date.now() - toldAt < TELL_EVERY) return;
    toldAt = Date.now();
    send({ is_speaking: true });
  }

  async function end() {
    if (turn.hasEnded) return;
    turn.hasEnded = true;
    const file = Buffer.from(toWav(chunks, SAMPLE_RATE));
    turn.audio_url = keepRecording(file, host);
    if (set?.delay) await wait(set.delay);
    (set?.messages ?? (await judge(ear, turn, file))).forEach(send);
    socket.close();
  }

  socket.on('error', () => socket.terminate());
  socket.on('message', (data: Buffer, isBinary) => {
    if (isBinary) hearChunk(data);
    else if (data.toString() === 'EOS') end().catch(() => socket.terminate());
  });
}

/** Scores takes that the app streams while the learner speaks, over a socket on the server's usual port. */
export function openLiveScoring(meet: MeetTurn) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 1_000_000 });

  return {
    /** Takes over a connection if it is for live scoring. Otherwise returns false. */
    upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
      const { url = '', headers } = request;
      if (!url.startsWith('/client/ws/gop?')) return false;
      const parameters = parametersOf(url);
      if (!parameters) refuseConnection(socket, '400 Bad Request');
      else if (parameters.token !== scoringToken) refuseConnection(socket, '401 Unauthorized');
      else {
        sockets.handleUpgrade(request, socket, head, (live) => {
          const turn: Turn = { text: parameters.raw_text ?? '', chunks: 0, hasEnded: false };
          listen(live, turn, headers.host, meet(request, turn));
        });
      }
      return true;
    },
  };
}
