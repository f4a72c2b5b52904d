import { useRef, useState } from 'react';

/**
 * For actions that take a while, alone or side by side: what is pressed meanwhile does nothing. Tells
 * which of them is running.
 */
export function useOneAtATime<Name extends string>() {
  const isBusy = useRef(false);
  const [running, setRunning] = useState<Name>();

  /** The action must not fail. */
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
