import { hideSecrets } from '#/utils/secrets';

import type { Transmission } from './transport';
import type { RawReply } from './types';

/** How many requests the debug screen can look back on. */
const LENGTH = 100;

/** Texts and lists are kept up to this length: the log must not hold whole lessons in memory. */
const TEXT_LENGTH = 1000;
const LIST_LENGTH = 20;

export interface LoggedRequest {
  id: number;
  /** When it was sent. */
  time: number;
  method: string;
  /** The address without its query. */
  path: string;
  query: unknown;
  headers: unknown;
  body: unknown;
  /** Absent while the answer is on its way, and when none has come. */
  status?: number;
  problem?: string;
  /** Milliseconds until the answer. */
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

/** Cut first, so that a long reply isn't gone through for its few first lines. */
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

/** A bare text as the result may be a new token, as after a change of the password. */
function replyOf(data: unknown) {
  const result = (data as { data?: unknown } | null)?.data;
  return typeof result === 'string' ? { ...(data as object), data: '(text)' } : data;
}

/** The address of a webhook holds its key. */
const withoutKey = (path: string) => path.replace(/(\/hooks\/).*/, '$1…');

/**
 * Notes a request for the debug screen, without tokens, passwords and codes. The result takes the
 * answer.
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
