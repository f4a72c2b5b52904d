import { useSyncExternalStore } from 'react';

let open = 0;
const listeners = new Set<() => void>();

function change(by: number) {
  open += by;
  listeners.forEach((listener) => listener());
}

/** For a moment in which nothing may move on, as if there were a question. The result ends it. */
export function holdStill() {
  change(1);
  return () => change(-1);
}

/** For what the phone or the browser asks the learner itself. Whoever has asked goes on after all else. */
export async function whileAsked<Answer>(answer: Promise<Answer>) {
  const release = holdStill();
  try {
    return await answer;
  } finally {
    release();
    await Promise.resolve();
  }
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether a question of the system lies over the app. */
export const isAsked = () => open > 0;
export const useIsAsked = () => useSyncExternalStore(subscribe, isAsked);
