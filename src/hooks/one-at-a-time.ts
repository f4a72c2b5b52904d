import { useRef, useState } from 'react';

/**
 * Runs only one action at a time, and ignores all presses until it has finished. Returns `run`, and the name
 * of the running action.
 */
export function useOneAtATime<Name extends string>() {
  const isBusy = useRef(false);
  const [running, setRunning] = useState<Name>();

  /** The action must not throw, because no other could run after that. */
  async function run(name: Name, action: () => unknown) {
    if (isBusy.current) return;
    isBusy.current = true;
    setRunning(name);
    await action();
    isBusy.current = false;
    setRunning(undefined);
  }

  return [run, running] as const;
}
