import { useSyncExternalStore } from 'react';

interface Question {
  onLost?: () => void;
}

const open = new Set<Question>();
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

/** For a moment in which nothing may move on, as if there were a question. The result ends it. */
export function holdStill(onLost?: () => void) {
  const question = { onLost };
  open.add(question);
  tell();
  return () => {
    if (open.delete(question)) tell();
  };
}

/**
 * For what the phone or the browser asks the learner itself. Whoever has asked goes on after all else.
 * `onLost` hears that there will be no answer.
 */
export async function whileAsked<Answer>(answer: Promise<Answer>, onLost?: () => void) {
  const release = holdStill(onLost);
  try {
    return await answer;
  } finally {
    release();
    await Promise.resolve();
  }
}

/**
 * For when the app is taken off the screen. Android does that where it ends the app's activity under a
 * question: the scripts run on, the app is drawn anew, and the answer never comes.
 */
export function loseQuestions() {
  const lost = [...open];
  open.clear();
  tell();
  lost.forEach(({ onLost }) => onLost?.());
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** Whether a question of the system lies over the app. */
export const isAsked = () => open.size > 0;
export const useIsAsked = () => useSyncExternalStore(subscribe, isAsked);
