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
 * Shows a screen's message above all windows. `WindowHost` draws it, so the message can use the store, but
 * not the screen's React contexts. It disappears when this component unmounts.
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

/** The messages that screens show above all windows. */
export const NotesAbove = () =>
  useSyncExternalStore(subscribe, getNotes).map(({ id, children }) => (
    <Fragment key={id}>{children}</Fragment>
  ));
