import { createReadStream, type Stats } from 'node:fs';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const types: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.m4a': 'audio/mp4',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
};
const compressible = new Set(['.css', '.html', '.js', '.json', '.map', '.svg', '.ttf', '.wasm']);

/**
 * Whether the build wrote a hash of the content into a file's name. Such files never change, so browsers can
 * cache them forever.
 */
const isHashed = (path: string) => /[.-][0-9a-f]{32}\./.test(path);

const packers = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: promisify(gzip),
};
const packed = new Map<string, Promise<Buffer>>();

function pack(file: string, info: Stats, encoding: keyof typeof packers) {
  const key = `${encoding} ${info.mtimeMs} ${file}`;
  const known = packed.get(key) ?? readFile(file).then((bytes) => packers[encoding](bytes));
  packed.set(key, known);
  return known;
}

/** The part of a file that a `Range` header asks for. Players send one when they seek. */
function rangeOf(header: string | undefined, size: number) {
  const [, from = '', to = ''] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (!from && !to) return undefined;
  const start = from ? Number(from) : Math.max(0, size - Number(to));
  const end = from && to ? Math.min(Number(to), size - 1) : size - 1;
  return start <= end ? { start, end } : undefined;
}

const fileInfo = async (file: string) => {
  const info = await stat(file).catch(() => undefined);
  return info?.isFile() ? info : undefined;
};

/**
 * Sends a file of the folder, or `index.html` if a browser opens one of the app's pages. Returns false if
 * there is no such file.
 */
export async function serveSite(
  folder: string,
  request: IncomingMessage,
  response: ServerResponse,
) {
  const { pathname } = new URL(`http://server${request.url}`);
  const isPage = request.headers.accept?.includes('text/html') && !extname(pathname);
  const path = isPage || pathname === '/' ? '/index.html' : decodeURIComponent(pathname);
  const file = resolve(join(folder, path));
  const info = file.startsWith(resolve(folder) + sep) ? await fileInfo(file) : undefined;
  if (!info) return false;

  const extension = extname(file);
  response.setHeader('Content-Type', types[extension] ?? 'application/octet-stream');
  response.setHeader(
    'Cache-Control',
    isHashed(path) ? 'public, max-age=31536000, immutable' : 'no-cache',
  );

  if (compressible.has(extension)) {
    const accepted = request.headers['accept-encoding'] ?? '';
    const encoding = (['br', 'gzip'] as const).find((name) => accepted.includes(name));
    const bytes = encoding ? await pack(file, info, encoding) : await readFile(file);
    if (encoding) response.setHeader('Content-Encoding', encoding);
    response.setHeader('Vary', 'Accept-Encoding');
    response.setHeader('Content-Length', bytes.length);
    response.end(request.method === 'HEAD' ? undefined : bytes);
    return true;
  }

  const range = rangeOf(request.headers.range, info.size);
  const { start, end } = range ?? { start: 0, end: info.size - 1 };
  response.setHeader('Accept-Ranges', 'bytes');
  response.setHeader('Content-Length', end - start + 1);
  if (range) {
    response.statusCode = 206;
    response.setHeader('Content-Range', `bytes ${start}-${end}/${info.size}`);
  }
  if (request.method === 'HEAD' || !info.size) response.end();
  else
    createReadStream(file, { start, end })
      .on('error', () => response.destroy())
      .pipe(response);
  return true;
}
