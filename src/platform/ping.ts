/** How long an answer may take, in milliseconds. */
const TIMEOUT = 1000;
/**
 * How long the first answer may take, in milliseconds. The first request also has to look up the host and
 * set up the encryption.
 */
const OPENING_TIMEOUT = 5000;
/**
 * The number of measured requests. The quickest one counts, because a busy phone may notice an answer late.
 */
const TRIES = 3;

async function touch(address: string, timeout: number) {
  const aborter = new AbortController();
  const timer = setTimeout(() => aborter.abort(), timeout);
  try {
    // Any answer will do, even one that a web page may not read.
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
 * Measures how many milliseconds a server takes to answer an empty request. Rejects if no answer comes in
 * time.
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
