type Listener = (payload?: unknown) => void;

const listeners = new Map<string, Set<Listener>>();

/** Tells whoever listens anywhere in the app. */
export const emit = (name: string, payload?: unknown) =>
  listeners.get(name)?.forEach((listener) => listener(payload));

/** Listens to an event by its name; the result ends that. */
export function listen(name: string, listener: Listener) {
  const named = listeners.get(name) ?? new Set();
  listeners.set(name, named.add(listener));
  return () => void named.delete(listener);
}
