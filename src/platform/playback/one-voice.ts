import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

/** A recording, a clip or a film that is heard. Short effects are none. */
interface Speaker {
  /** Another one has begun, or the microphone opens: it has to fall silent at once. */
  cutOff: () => void;
  /** Nobody speaks any more, nor is anybody listened to: whoever waits for its end may go on. */
  onQuiet: () => void;
}

let speaking: Speaker | undefined;
const cutOff = new Set<Speaker>();

/** Whoever has opened the microphone last. */
let hearer: object | undefined;
const listeners = new Set<() => void>();

function silence() {
  const speaker = speaking;
  speaking = undefined;
  if (!speaker) return;
  cutOff.add(speaker);
  speaker.cutOff();
}

/** Whoever comes next begins in the same breath, and that is no quiet. */
async function settle() {
  await undefined;
  if (speaking || hearer) return;
  const waiting = [...cutOff];
  cutOff.clear();
  waiting.forEach((speaker) => speaker.onQuiet());
}

function setHearer(next?: object) {
  hearer = next;
  listeners.forEach((listener) => listener());
}

/** Whoever begins to speak silences the one before, and an open microphone silences all. */
export const oneVoice = {
  /** The result tells that it has ended, or is paused. */
  begin(speaker: Speaker) {
    silence();
    speaking = speaker;
    return () => {
      cutOff.delete(speaker);
      if (speaking !== speaker) return;
      speaking = undefined;
      void settle();
    };
  },

  /** For one that was cut off, and has been at rest since. The result tells that it rests again. */
  awaitQuiet(speaker: Speaker) {
    cutOff.add(speaker);
    void settle();
    return () => void cutOff.delete(speaker);
  },

  /** The microphone opens. The result tells that it has closed, unless it has been opened anew by then. */
  listen() {
    const me = {};
    silence();
    setHearer(me);
    return () => {
      if (hearer !== me) return;
      setHearer();
      void settle();
    };
  },

  isListening: () => hearer !== undefined,
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** The microphone is open: what would be heard waits. */
export const useIsListening = () => useSyncExternalStore(subscribe, oneVoice.isListening);

/**
 * A voice that has been asked for is on its way. It counts as begun: whoever is asked for after it speaks
 * in its place, and `giveUp` is told.
 */
export function useAwaitedVoice(isAwaited: boolean, giveUp: () => void) {
  const cutOff = useEffectEvent(giveUp);
  useEffect(
    () => (isAwaited ? oneVoice.begin({ cutOff: () => cutOff(), onQuiet() {} }) : undefined),
    [isAwaited],
  );
}
