import { Fragment, useId, useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react';

let notes: readonly { id: string; children: ReactNode }[] = [];
const listeners = new Set<() => void>();

function set(next: typeof notes) {
  notes = next;
  listeners.forEach((listener) => listener());
}

const getNotes = () => notes;

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Around a message that a screen has for the learner, whatever window they see. `WindowHost` draws it,
 * so contexts of the screen don't reach it; the store does. It goes with its owner.
 */
export function AboveWindows({ children }: { children: ReactNode }) {
  const id = useId();
  useLayoutEffect(() => () => set(notes.filter((note) => note.id !== id)), [id]);
  useLayoutEffect(() => {
    const isKnown = notes.some((note) => note.id === id);
    const note = { id, children };
    set(isKnown ? notes.map((each) => (each.id === id ? note : each)) : [...notes, note]);
  }, [id, children]);
  return null;
}

/** What screens have laid above all windows. */
export const NotesAbove = () =>
  useSyncExternalStore(subscribe, getNotes).map(({ id, children }) => (
    <Fragment key={id}>{children}</Fragment>
  ));
