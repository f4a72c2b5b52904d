import type { LoadOptions, StoredFile } from './documents';

const FOLDER = 'documents';
const CREATED = 'x-created';

/** The URL under which the browser's cache stores a file. It is never requested from a server. */
const keyOf = (name: string) => `/${FOLDER}/${encodeURIComponent(name)}`;

/** Returns undefined if the browser blocks site data. Files then last until the page closes. */
async function openFolder() {
  try {
    return await caches.open(FOLDER);
  } catch {
    return undefined;
  }
}

/**
 * The blob URLs of the files that have been opened, by file name. They are never revoked, because a player
 * may still be reading from them. The browser drops them when the page closes.
 */
const handedOut = new Map<string, string>();

/**
 * How long a download may receive nothing before it is cancelled, in milliseconds. Phones have a timeout of
 * their own, but a browser would wait forever.
 */
const PATIENCE = 15_000;

/**
 * Returns a signal for a download, which aborts when the caller's signal does, or when the returned `renew`
 * hasn't been called for `PATIENCE`.
 */
function watch(stopped?: AbortSignal) {
  const aborter = new AbortController();
  const end = () => aborter.abort();
  let timer = setTimeout(end, PATIENCE);
  stopped?.addEventListener('abort', end);
  if (stopped?.aborted) end();
  return {
    signal: aborter.signal,
    renew() {
      clearTimeout(timer);
      timer = setTimeout(end, PATIENCE);
    },
    stop: () => clearTimeout(timer),
  };
}

/** Passes on the body of a reply and reports how much of it has arrived. */
function counted(reply: Response, onChunk: () => void, onProgress: (share: number) => void) {
  const total = Number(reply.headers.get('content-length'));
  let passed = 0;
  return reply.body?.pipeThrough(
    new TransformStream<Uint8Array, Uint8Array>({
      transform(chunk, controller) {
        onChunk();
        passed += chunk.length;
        if (total > 0) onProgress(Math.min(passed / total, 1));
        controller.enqueue(chunk);
      },
    }),
  );
}

export const documents = {
  async open(name: string): Promise<string | undefined> {
    const known = handedOut.get(name);
    if (known) return known;
    const file = await (await openFolder())?.match(keyOf(name));
    if (!file) return undefined;
    const address = URL.createObjectURL(await file.blob());
    handedOut.set(name, address);
    return address;
  },

  async list(): Promise<StoredFile[]> {
    const folder = await openFolder();
    if (!folder) return [];
    const files = await Promise.all(
      (await folder.keys()).map(async (request) => ({
        name: decodeURIComponent(new URL(request.url).pathname.slice(FOLDER.length + 2)),
        created: Number((await folder.match(request))?.headers.get(CREATED)),
      })),
    );
    return files.filter(({ created }) => created > 0);
  },

  /** Stores a file only if its whole body has arrived. */
  async load(address: string, name: string, { onProgress = () => {}, signal }: LoadOptions = {}) {
    const life = watch(signal);
    try {
      const reply = await fetch(address, {
        signal: life.signal,
        // The browser may have kept an older file from this address. This makes it ask the server first.
        cache: 'no-cache',
        credentials: 'omit',
        referrerPolicy: 'no-referrer',
      });
      if (!reply.ok) throw new Error(`The server answered with ${reply.status}.`);
      const file = new Response(counted(reply, life.renew, onProgress), {
        headers: {
          'content-type': reply.headers.get('content-type') ?? 'application/octet-stream',
          [CREATED]: String(Date.now()),
        },
      });
      const folder = await openFolder();
      if (folder) {
        await folder.put(keyOf(name), file);
        handedOut.delete(name);
      } else handedOut.set(name, URL.createObjectURL(await file.blob()));
    } finally {
      life.stop();
    }
  },

  async remove(name: string) {
    await (await openFolder())?.delete(keyOf(name));
    handedOut.delete(name);
  },
};
