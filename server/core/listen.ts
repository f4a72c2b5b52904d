import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

import { Refusal } from './refusal';

/**
 * The addresses that "localhost" can mean. Browsers try both, so the server listens at both. Otherwise
 * another program at the second address might get its requests.
 */
const THIS_MACHINE = ['127.0.0.1', '::1'];

/**
 * Takes over a connection, such as a WebSocket. Returns false if the connection is meant for another
 * handler.
 */
type Upgrade = (request: IncomingMessage, socket: Duplex, head: Buffer) => boolean;

interface Handlers {
  answer: (request: IncomingMessage, response: ServerResponse) => Promise<unknown>;
  upgrades: Upgrade[];
}

export function sendJson(response: ServerResponse, httpStatus: number, body: unknown) {
  response.writeHead(httpStatus, { 'Content-Type': 'application/json; charset=utf-8' });
  response.end(JSON.stringify(body));
}

export function refuseConnection(socket: Duplex, status: string) {
  socket.on('error', () => socket.destroy());
  socket.end(`HTTP/1.1 ${status}\r\nConnection: close\r\n\r\n`);
}

export function openServer({ answer, upgrades }: Handlers) {
  const server = createServer((request, response) => {
    answer(request, response).catch((error: Error) => {
      if (response.headersSent) return void response.destroy();
      const status = error instanceof Refusal ? error.httpStatus : 400;
      sendJson(response, status, { status, message: error.message });
    });
  });
  return server.on('upgrade', (request, socket, head) => {
    if (!URL.canParse(`http://server${request.url}`)) refuseConnection(socket, '400 Bad Request');
    else if (!upgrades.some((upgrade) => upgrade(request, socket, head))) {
      refuseConnection(socket, '404 Not Found');
    }
  });
}

/**
 * Starts the server. Only this machine can reach it, unless `network` is set. Resolves once the server is
 * listening.
 */
export async function listen(port: number, handlers: Handlers, { network = false } = {}) {
  const open = (host?: string) =>
    new Promise<void>((resolve, reject) => {
      openServer(handlers).on('error', reject).on('listening', resolve).listen({ port, host });
    });
  if (network) return open();
  const [first, ...others] = THIS_MACHINE;
  await open(first);
  for (const host of others) {
    await open(host).catch((error: NodeJS.ErrnoException) => {
      // A machine without IPv6 has only the first address, which is enough.
      if (error.code === 'EADDRINUSE') throw error;
    });
  }
}
