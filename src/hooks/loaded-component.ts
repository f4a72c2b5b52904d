import { useEffect, useRef, useState, type ComponentType } from 'react';

import { onReconnected } from '#/platform/start-up/reconnected';
import { reloadScripts } from '#/platform/start-up/updates';

export type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

const loaded = new Map<unknown, unknown>();

/** So that a component is there at its first draw. After a failure, that draw tries again. */
export function loadAhead<Props>(load: Load<Props>) {
  load().then(
    ({ default: component }) => loaded.set(load, component),
    () => {},
  );
}

/**
 * A component whose code loads when it is first wanted. Without a connection that fails, and can be
 * tried again; once the line is back, it does so by itself.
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
    // The site has been built anew since the page was opened: only a new page knows its files.
    if (failuresOnline.current > 1) void reloadScripts();
    else setFailed(false);
  };
  return { Loaded, isFailed, retry };
}
