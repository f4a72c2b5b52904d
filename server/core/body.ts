import type { IncomingMessage } from 'node:http';

import { Refusal } from './refusal';

/**
 * The largest request body in bytes. It is well above the longest recording and the largest photo that the
 * app sends.
 */
const MOST = 50 * 1024 * 1024;

/** Reads a request's body. One that is too large is refused while it is still arriving. */
export async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  // Keeps the connection open after the loop: an app that is still sending would otherwise never receive the
  // refusal.
  for await (const chunk of request.iterator({ destroyOnReturn: false })) {
    size += chunk.length;
    if (size > MOST) break;
    chunks.push(chunk);
  }
  if (size <= MOST) return Buffer.concat(chunks);
  request.resume();
  throw new Refusal(413, 'Tệp này lớn quá nên không gửi được.', 413);
}
