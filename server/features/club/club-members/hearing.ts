import { EventEmitter, on } from 'node:events';

import { pause } from './pause';

/** Something that a person in the room has said. */
export interface Utterance {
  /**
   * Returns which of the sentences was said, if any. `due` is the expected one. Speech recognition that only
   * guesses, as in journeys, returns `due`.
   */
  recognise(sentences: readonly string[], due?: string): Promise<string | undefined>;
}

/**
 * How often to check whether the partner is still speaking, and how long they may pause for breath. Both in
 * milliseconds.
 */
const LOOK = 200;
const BREATH = 1200;

/**
 * Lets a member played by the server listen to their partner. `isSpeaking` says whether the partner is
 * speaking right now.
 */
export function openHearing(isSpeaking: () => boolean) {
  const events = new EventEmitter();
  /** How many utterances are still being recognised. */
  let unclear = 0;

  async function* heard(signal: AbortSignal): AsyncGenerator<Utterance> {
    for await (const [utterance] of on(events, 'said', { signal })) yield utterance;
  }

  async function untilClear(signal: AbortSignal) {
    while (unclear || isSpeaking()) await pause(LOOK, signal);
  }

  /**
   * Passes each utterance to `find` until it finds something, and returns that. Gives up and returns
   * undefined once `wait` has ended and the partner is silent.
   */
  async function within<Found>(
    signal: AbortSignal,
    wait: (signal: AbortSignal) => Promise<void>,
    find: (utterance: Utterance) => Promise<Found | undefined>,
  ) {
    const end = new AbortController();
    const either = AbortSignal.any([signal, end.signal]);
    const listen = async () => {
      for await (const utterance of heard(either)) {
        const found = await find(utterance);
        if (found) return found;
      }
      return undefined;
    };
    try {
      return await Promise.race([
        listen(),
        wait(either).then(async () => void (await untilClear(either))),
      ]);
    } finally {
      end.abort();
    }
  }

  return {
    hear({ recognise }: Utterance) {
      const utterance: Utterance = {
        async recognise(...sentences) {
          unclear++;
          try {
            return await recognise(...sentences);
          } finally {
            unclear--;
          }
        },
      };
      events.emit('said', utterance);
    },
    heard,
    within,
    /**
     * Waits up to this many milliseconds for an utterance, and then until the partner has finished speaking.
     */
    async hearOut(milliseconds: number, signal: AbortSignal) {
      const utterance = await within(
        signal,
        (either) => pause(milliseconds, either),
        async (said) => said,
      );
      if (!utterance) return undefined;
      do await pause(BREATH, signal);
      while (isSpeaking());
      return utterance;
    },
  };
}
