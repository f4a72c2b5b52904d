import { useSyncExternalStore } from 'react';

interface Question {
  onLost?: () => void;
}

const open = new Set<Question>();
const listeners = new Set<() => void>();
const tell = () => listeners.forEach((listener) => listener());

/** Pauses the app as if the phone were asking the learner something. Returns a function that resumes it. */
export function holdStill(onLost?: () => void) {
  const question = { onLost };
  open.add(question);
  tell();
  return () => {
    if (open.delete(question)) tell();
  };
}

/**
 * Pauses the app while the phone or the browser asks the learner something. The app resumes before the
 * caller gets the answer. `onLost` is called if no answer will come.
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
 * Gives up all open questions. Called when the app unmounts: Android may destroy the app's activity while a
 * question is open. The JavaScript keeps running, and the app is rendered again, but the answer never comes.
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

/** Whether `holdStill` or `whileAsked` is pausing the app. */
export const isAsked = () => open.size > 0;
export const useIsAsked = () => useSyncExternalStore(subscribe, isAsked);
