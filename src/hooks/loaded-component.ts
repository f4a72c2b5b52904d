import { useEffect, useRef, useState, type ComponentType } from 'react';

import { onReconnected } from '#/platform/start-up/reconnected';
import { reloadScripts } from '#/platform/start-up/updates';

export type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const loaded = new Map<unknown, unknown>();

/**
 * Loads a component's code ahead of time, so that the component is there at its first render. If that fails,
 * the first render tries again.
 */
export function loadAhead<Props>(load: Load<Props>) {
  load().then(
    ({ default: component }) => loaded.set(load, component),
    () => {},
  );
}

/**
 * Loads a component's code when it is first needed. If loading fails, `retry` tries again, and so does the
 * hook when the connection is back.
 */
export function useLoadedComponent<Props>(load: Load<Props>) {
  const [Loaded, setLoaded] = useState(() => loaded.get(load) as ComponentType<Props> | undefined);
  const [isFailed, setFailed] = useState(false);
  const failuresOnline = useRef(0);
  const isWanted = !Loaded && !isFailed;

  useEffect(() => {
    if (!isWanted) return;
    let isHere = true;
    load().then(
      ({ default: component }) => {
        loaded.set(load, component);
        if (isHere) setLoaded(() => component);
      },
      () => {
        if (navigator.onLine) failuresOnline.current += 1;
        if (isHere) setFailed(true);
      },
    );
    return () => {
      isHere = false;
    };
  }, [isWanted, load]);

  useEffect(() => (isFailed ? onReconnected(() => setFailed(false)) : undefined), [isFailed]);

  const retry = () => {
    // Loading has failed repeatedly although the device is online. The site has probably been rebuilt since
    // the page was opened, and only a reloaded page knows the new files.
    if (failuresOnline.current > 1) void reloadScripts();
    else setFailed(false);
  };
  return { Loaded, isFailed, retry };
}
