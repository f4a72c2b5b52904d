import type { IncomingMessage, ServerResponse } from 'node:http';

/** The host of an address. "localhost" has two more names. */
const hostOf = (address: string) =>
  URL.canParse(address)
    ? new URL(address).hostname.replace(/^(127\.0\.0\.1|\[::1\])$/, 'localhost')
    : '';

/**
 * Lets a development build send requests, although its page comes from another port. Other websites that are
 * open in the same browser may only send a survey, as the app's frame does.
 */
export function allowOtherOrigins(request: IncomingMessage, response: ServerResponse) {
  const { origin = '', host } = request.headers;
  if (request.url === '/survey' || hostOf(origin) === hostOf(`http://${host}`)) {
    response.setHeader('Access-Control-Allow-Origin', origin || '*');
  }
  if (request.method !== 'OPTIONS') return false;
  response.writeHead(204, {
    'Access-Control-Allow-Methods': 'GET, POST, PUT, DELETE',
    'Access-Control-Allow-Headers': request.headers['access-control-request-headers'] ?? '*',
    'Access-Control-Max-Age': '600',
  });
  response.end();
  return true;
}
