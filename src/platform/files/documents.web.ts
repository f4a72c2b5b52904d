import type { LoadOptions, StoredFile } from './documents';

const FOLDER = 'documents';
const CREATED = 'x-created';

/** The cache knows files by address: this one is never asked of a server. */
const keyOf = (name: string) => `/${FOLDER}/${encodeURIComponent(name)}`;

const openFolder = () => caches.open(FOLDER);

/**
 * Addresses handed out in this run. They are never withdrawn, since a player may still be reading;
 * the browser forgets them with the page.
 */
const handedOut = new Map<string, string>();

/**
 * Milliseconds without news of a download after which it is given up. Phones do so by themselves; a
 * browser would wait for good.
 */
const PATIENCE = 15_000;

/** A signal that ends a download together with another one, or when `renew` was not called in time. */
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

/** Hands a body on and tells how much of it has passed. */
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
    const file = await (await openFolder()).match(keyOf(name));
    if (!file) return undefined;
    const address = URL.createObjectURL(await file.blob());
    handedOut.set(name, address);
    return address;
  },

  async list(): Promise<StoredFile[]> {
    const folder = await openFolder();
    const files = await Promise.all(
      (await folder.keys()).map(async (request) => ({
        name: decodeURIComponent(new URL(request.url).pathname.slice(FOLDER.length + 2)),
        created: Number((await folder.match(request))?.headers.get(CREATED)),
      })),
    );
    return files.filter(({ created }) => created > 0);
  },

  /** A file enters the cache only when its whole body has come. */
  async load(address: string, name: string, { onProgress = () => {}, signal }: LoadOptions = {}) {
    const life = watch(signal);
    try {
      const reply = await fetch(address, {
        signal: life.signal,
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
      await (await openFolder()).put(keyOf(name), file);
      handedOut.delete(name);
    } finally {
      life.stop();
    }
  },

  async remove(name: string) {
    await (await openFolder()).delete(keyOf(name));
    handedOut.delete(name);
  },
};
