import { guessingEar } from '../speech/guess';
import { answerCall } from './dispatch';
import type { Learners } from './learners';

/**
 * Sends a request to the server's routes without a network, for tests. Without a token it comes from a guest
 * on the device "phone".
 */
export function ask(learners: Learners, route: string, token?: string, body = {}) {
  const [method = '', address = ''] = route.split(' ');
  const { pathname, searchParams } = new URL(address, 'http://server');
  const headers: Record<string, string> = { host: 'server' };
  if (token) headers.authorization = token;
  const query = { app_device_id: 'phone', ...Object.fromEntries(searchParams) };
  return answerCall(
    { method, path: pathname, query, headers, body, files: {} },
    learners,
    guessingEar,
  );
}
