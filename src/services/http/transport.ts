import type { Problem, RawReply } from './types';

export interface Transmission {
  method: string;
  url: string;
  headers: Record<string, string>;
  /** JSON text, or a form, which sets its own content type. */
  body?: string | FormData;
  /** How long the request may take until the whole reply has arrived, in milliseconds. */
  timeout: number;
}

function parse(text: string): unknown {
  if (!text) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/**
 * Whether a JSON reply is incomplete. On Android, a reply that breaks off looks like one that has ended
 * normally.
 */
const isCutShort = (text: string, data: unknown) =>
  typeof data === 'string' && /^\s*[[{]/.test(text);

export function problemOf(status: number): Problem | undefined {
  if (status >= 200 && status < 300) return undefined;
  if (status >= 502 && status <= 504) return 'SERVER_AWAY';
  return status >= 500 ? 'SERVER_ERROR' : 'CLIENT_ERROR';
}

/** Sends one request. It never throws: after any failure, the reply has a `problem`. */
export async function transmit({
  method,
  url,
  headers,
  body,
  timeout,
}: Transmission): Promise<RawReply> {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  try {
    const reply = await fetch(url, {
      method,
      headers,
      body,
      signal: aborter.signal,
      // No cookies are sent. Only the token says who the learner is.
      credentials: 'omit',
    });
    const text = await reply.text();
    const data = parse(text);
    if (aborter.signal.aborted || isCutShort(text, data)) throw new Error('The answer broke off.');
    const received: Record<string, string> = {};
    reply.headers.forEach((value, name) => {
      received[name.toLowerCase()] = value;
    });
    return {
      status: reply.status,
      data,
      headers: received,
      problem: problemOf(reply.status),
    };
  } catch {
    const problem = aborter.signal.aborted ? 'TIMEOUT_ERROR' : 'NETWORK_ERROR';
    return { data: null, headers: {}, problem };
  } finally {
    clearTimeout(timer);
  }
}
