import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';

/** A "voice": a recording, a clip or a film that can be heard. Short sound effects don't count. */
interface Speaker {
  /** Called when another voice starts or the microphone opens. The player must then fall silent at once. */
  cutOff: () => void;
  /**
   * Called after `cutOff`, once no voice is playing and the microphone is closed. Whatever waits for the end
   * of this voice may then continue.
   */
  onQuiet: () => void;
}

let speaking: Speaker | undefined;
const cutOff = new Set<Speaker>();

/** Identifies the last opening of the microphone. Undefined while it is closed. */
let hearer: object | undefined;
const listeners = new Set<() => void>();

function silence() {
  const speaker = speaking;
  speaking = undefined;
  if (!speaker) return;
  cutOff.add(speaker);
  speaker.cutOff();
}

/**
 * If nothing is playing and the microphone is closed, calls `onQuiet` for all voices that were cut off.
 * Checks this a moment later, because the next voice may start right away.
 */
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

/**
 * Lets one voice play at a time: a new voice silences the one before, and an open microphone silences all.
 */
export const oneVoice = {
  /** Starts a voice. Returns a function to call when it has ended or is paused. */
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

  /**
   * Called when a voice that was cut off would resume, for example because a window above it has closed. The
   * voice stays silent and waits for `onQuiet` again. Returns a function that ends the wait.
   */
  awaitQuiet(speaker: Speaker) {
    cutOff.add(speaker);
    void settle();
    return () => void cutOff.delete(speaker);
  },

  /**
   * Silences everything, because the microphone opens. Returns a function to call when the microphone has
   * closed. The function does nothing if the microphone has been opened again by then.
   */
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

/** Whether the microphone is open. Anything that can be heard has to wait until it has closed. */
export const useIsListening = () => useSyncExternalStore(subscribe, oneVoice.isListening);

/**
 * Lets a voice count as started while it is still being loaded. If another one starts in the meantime, that
 * one plays instead, and `giveUp` is called.
 */
export function useAwaitedVoice(isAwaited: boolean, giveUp: () => void) {
  const cutOff = useEffectEvent(giveUp);
  useEffect(
    () => (isAwaited ? oneVoice.begin({ cutOff: () => cutOff(), onQuiet() {} }) : undefined),
    [isAwaited],
  );
}
