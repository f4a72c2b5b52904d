import { useEffect, useState, type ComponentType } from 'react';

type Load = () => Promise<{ default: ComponentType }>;

const loaded = new Map<Load, ComponentType>();

/**
 * A component whose code loads when it is first wanted. Without a connection that fails, and can be
 * tried again.
 */
export function useLoadedComponent(load: Load) {
  const [Loaded, setLoaded] = useState(() => loaded.get(load));
  const [isFailed, setFailed] = useState(false);
  const isWanted = !Loaded && !isFailed;

  useEffect(() => {
    if (!isWanted) return;
    let isHere = true;
    load().then(
      ({ default: component }) => {
        loaded.set(load, component);
        if (isHere) setLoaded(() => component);
      },
      () => isHere && setFailed(true),
    );
    return () => {
      isHere = false;
    };
  }, [isWanted, load]);

  return { Loaded, isFailed, retry: () => setFailed(false) };
}
