import { hideSecrets } from '#/utils/secrets';

import type { Transmission } from './transport';
import type { RawReply } from './types';

/** How many requests the debug screen can show. */
const LENGTH = 100;

/** The length to which texts and lists are cut, so that the log doesn't keep whole lessons in memory. */
const TEXT_LENGTH = 1000;
const LIST_LENGTH = 20;

export interface LoggedRequest {
  id: number;
  /** When the request was sent. */
  time: number;
  method: string;
  /** The address without its query. */
  path: string;
  query: unknown;
  headers: unknown;
  body: unknown;
  /** The HTTP status. Absent until the reply comes, or if none does. */
  status?: number;
  problem?: string;
  /** Milliseconds until the reply came. */
  duration?: number;
  reply?: unknown;
}

export const loggedRequests: LoggedRequest[] = [];

let lastId = 0;

function shorten(value: unknown): unknown {
  if (typeof value === 'string') {
    return value.length > TEXT_LENGTH ? `${value.slice(0, TEXT_LENGTH)}…` : value;
  }
  if (Array.isArray(value)) return value.slice(0, LIST_LENGTH).map(shorten);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(Object.entries(value).map(([name, member]) => [name, shorten(member)]));
}

/**
 * Shortens a value and hides its secrets. It is shortened first, so that a long reply isn't searched to its
 * end.
 */
const legible = (value: unknown) => hideSecrets(shorten(value));

function fieldsOf(form: FormData) {
  const fields: Record<string, unknown> = {};
  form.forEach((value, name) => {
    fields[name] = typeof value === 'string' ? value : '(file)';
  });
  return fields;
}

function bodyOf(body: Transmission['body']) {
  if (typeof body !== 'string') return body && fieldsOf(body);
  try {
    return JSON.parse(body) as unknown;
  } catch {
    return '(text)';
  }
}

/**
 * Hides the reply's `data` if it is only a text, which may be a new token, for instance after a change of
 * the password.
 */
function replyOf(data: unknown) {
  const result = (data as { data?: unknown } | null)?.data;
  return typeof result === 'string' ? { ...(data as object), data: '(text)' } : data;
}

/** Removes the key that the address of a webhook contains. */
const withoutKey = (path: string) => path.replace(/(\/hooks\/).*/, '$1…');

/**
 * Logs a request for the debug screen, without tokens, passwords and codes. Returns a function that adds the
 * reply.
 */
export function logRequest({ method, url, headers, body }: Transmission) {
  const [path = '', query] = url.split('?');
  const entry: LoggedRequest = {
    id: (lastId += 1),
    time: Date.now(),
    method,
    path: withoutKey(path),
    query: legible(Object.fromEntries(new URLSearchParams(query))),
    headers: legible(headers),
    body: legible(bodyOf(body)),
  };
  loggedRequests.push(entry);
  if (loggedRequests.length > LENGTH) loggedRequests.shift();

  return ({ status, problem, data }: RawReply) => {
    entry.duration = Date.now() - entry.time;
    Object.assign(entry, { status, problem, reply: legible(replyOf(data)) });
  };
}
