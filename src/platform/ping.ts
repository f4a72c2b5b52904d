/** Milliseconds until a server counts as not answering. */
const TIMEOUT = 1000;
/** The first request also looks the host up and agrees on a key. */
const OPENING_TIMEOUT = 5000;
/** A busy phone is late to notice an answer, but never early: the quickest of so many counts. */
const TRIES = 3;

async function touch(address: string, timeout: number) {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  try {
    // Any answer will do, also one that a web page may not read.
    await fetch(address, {
      method: 'HEAD',
      mode: 'no-cors',
      cache: 'no-store',
      credentials: 'omit',
      signal: aborter.signal,
    });
  } finally {
    clearTimeout(timer);
  }
}

/**
 * The milliseconds that a server takes to answer a request with nothing in it. Rejects where none
 * comes.
 */
export async function ping(address: string): Promise<number> {
  await touch(address, OPENING_TIMEOUT);
  let quickest = TIMEOUT;
  for (let tries = 0; tries < TRIES; tries += 1) {
    const start = Date.now();
    await touch(address, TIMEOUT);
    quickest = Math.min(quickest, Date.now() - start);
  }
  return quickest;
}
