import { useEffect, useState, type ComponentType } from 'react';

import type { ScreenModule } from '#/services/feature';

/** Milliseconds that the first screen gets to draw itself. */
const LATER_MS = 300;
/** Milliseconds until popups that could not be loaded are tried again. */
const AGAIN_MS = 5000;

interface Props {
  load: () => Promise<ScreenModule>;
  /** Whose popups they are: with another learner they begin anew, closed. */
  learner?: string;
}

/** Popups whose code comes by itself, in silence, also after a while without a connection. */
export function LatePopups({ load, learner }: Props) {
  const [Popups, setPopups] = useState<ComponentType>();
  const [failures, setFailures] = useState(0);

  useEffect(() => {
    const get = () =>
      load().then(
        ({ default: loaded }) => setPopups(() => loaded),
        () => setFailures((count) => count + 1),
      );
    const timer = setTimeout(get, failures ? AGAIN_MS : LATER_MS);
    return () => clearTimeout(timer);
  }, [load, failures]);

  return Popups && <Popups key={learner} />;
}
