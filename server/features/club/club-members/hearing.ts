import { EventEmitter, on } from 'node:events';

import { pause } from './pause';

/** Something that somebody has said. */
export interface Utterance {
  /** Which of the sentences it was, if any. An ear that only guesses takes the one that is due. */
  recognise(sentences: readonly string[], due?: string): Promise<string | undefined>;
}

/** Milliseconds: how often it is looked whether somebody still speaks, and what a pause for breath takes. */
const LOOK = 200;
const BREATH = 1200;

/** What a member hears of the partner. */
export function openHearing(isSpeaking: () => boolean) {
  const events = new EventEmitter();
  /** Utterances that the ear is still listening to. */
  let unclear = 0;

  async function* heard(signal: AbortSignal): AsyncGenerator<Utterance> {
    for await (const [utterance] of on(events, 'said', { signal })) yield utterance;
  }

  async function untilClear(signal: AbortSignal) {
    while (unclear || isSpeaking()) await pause(LOOK, signal);
  }

  /** What `find` gives, or nothing after the wait. Whoever is speaking by then may finish. */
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
    /** The first utterance in so many milliseconds, once the partner has finished. */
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
