type Listener = (payload?: unknown) => void;

const listeners = new Map<string, Set<Listener>>();

export const emit = (name: string, payload?: unknown) =>
  listeners.get(name)?.forEach((listener) => listener(payload));

/** Listens to an event by its name. Returns a function that stops listening. */
export function listen(name: string, listener: Listener) {
  const named = listeners.get(name) ?? new Set();
  listeners.set(name, named.add(listener));
  return () => void named.delete(listener);
}
