import type { IncomingMessage } from 'node:http';

import type { Ear } from '../speech/ear';
import { readBody } from './body';
import type { Learner } from './learner';
import type { Learners } from './learners';

/** A request as it came in. */
export interface Received {
  method: string;
  path: string;
  query: Record<string, string>;
  headers: Record<string, string>;
  /** The members of a JSON body, or the text parts of a form. */
  body: Record<string, unknown>;
  /** The file parts of a form. */
  files: Record<string, File>;
}

/** What an interface's function gets to know. */
export interface Call extends Received {
  /** Whoever holds the token, or else the guest on this device. What is set here is kept. */
  learner: Learner;
  learners: Learners;
  /** What listens to this learner's recordings. */
  ear: Ear;
  /** The named pieces of the path. */
  params: Record<string, string>;
  /** Set where a good reply is to bring words as well: the app may show them in place of its own. */
  message?: string;
  /** Set where the reply is a file: whoever asked is sent there. */
  location?: string;
}

async function readParts(request: IncomingMessage): Promise<Pick<Received, 'body' | 'files'>> {
  const bytes = await readBody(request);
  const type = request.headers['content-type'] ?? '';

  if (type.startsWith('multipart/form-data')) {
    const form = await new Response(bytes, { headers: { 'content-type': type } }).formData();
    const parts = [...(form as unknown as Iterable<[string, string | File]>)];
    return {
      body: Object.fromEntries(parts.filter(([, part]) => typeof part === 'string')),
      files: Object.fromEntries(
        parts.filter((part): part is [string, File] => typeof part[1] !== 'string'),
      ),
    };
  }
  const value: unknown = bytes.length ? JSON.parse(bytes.toString()) : {};
  return { body: (value ?? {}) as Record<string, unknown>, files: {} };
}

/** Fails where the body isn't what its type says. */
export async function receive(request: IncomingMessage): Promise<Received> {
  const { pathname, searchParams } = new URL(`http://server${request.url}`);
  return {
    method: request.method ?? 'GET',
    path: pathname,
    query: Object.fromEntries(searchParams),
    headers: request.headers as Record<string, string>,
    ...(await readParts(request)),
  };
}

/** Every request names its device, some under a second name. */
export function deviceOf({ query, body }: Received) {
  const id =
    query.app_device_id ?? query.device_id ?? body.app_device_id ?? body.device_id ?? undefined;
  return typeof id === 'string' && id ? id : undefined;
}
