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
  /** The fields of a JSON body, or the text parts of a form. */
  body: Record<string, unknown>;
  /** The file parts of a form. */
  files: Record<string, File>;
}

/** What a route's function receives. */
export interface Call extends Received {
  /**
   * The sender: the learner with the request's token, or the guest on the device. Changes to this object are
   * saved.
   */
  learner: Learner;
  learners: Learners;
  /** The speech recognition for this learner's recordings. */
  ear: Ear;
  /** The parameters in the path, such as `id` for `:id`. */
  params: Record<string, string>;
  /**
   * A message for a successful reply, set by the routes that need one. The app may show it in place of its
   * own text.
   */
  message?: string;
  /** The address of a file, set by routes that redirect the request there. */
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

/** Reads a request. Fails if the body isn't what its content type says. */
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

/** The id of the device that sent the request. Some requests send it as `device_id`. */
export function deviceOf({ query, body }: Received) {
  const id =
    query.app_device_id ?? query.device_id ?? body.app_device_id ?? body.device_id ?? undefined;
  return typeof id === 'string' && id ? id : undefined;
}
