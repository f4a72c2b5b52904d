import type { IncomingMessage } from 'node:http';

import { Refusal } from './refusal';

/** In bytes: well above the longest recording and the largest photo that the app sends. */
const MOST = 50 * 1024 * 1024;

/** All that a request brings. What is too long is refused while it still comes in. */
export async function readBody(request: IncomingMessage) {
  const chunks: Buffer[] = [];
  let size = 0;
  // Whoever still sends would lose the connection, and with it the refusal.
  for await (const chunk of request.iterator({ destroyOnReturn: false })) {
    size += chunk.length;
    if (size > MOST) break;
    chunks.push(chunk);
  }
  if (size <= MOST) return Buffer.concat(chunks);
  request.resume();
  throw new Refusal(413, 'Tệp này lớn quá nên không gửi được.', 413);
}
