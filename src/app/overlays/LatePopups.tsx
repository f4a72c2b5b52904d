import { useEffect, useState, type ComponentType } from 'react';

import {
  GlobalErrorBoundries,
  type FallbackProps,
} from '#/components/failures/GlobalErrorBoundries';
import { showError } from '#/components/toasts/toast-facade';
import type { ScreenModule } from '#/services/feature';

/** Milliseconds that the first screen gets to draw itself. */
const LATER_MS = 300;
/** Milliseconds until popups that could not be loaded, or drawn, are tried again. */
const AGAIN_MS = 5000;

/** Popups that break take nothing else along. The learner is told, and they come back closed. */
function BrokenPopups({ onRetry }: FallbackProps) {
  useEffect(() => {
    showError({});
    const timer = setTimeout(onRetry, AGAIN_MS);
    return () => clearTimeout(timer);
  }, [onRetry]);
  return null;
}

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

  return (
    Popups && (
      <GlobalErrorBoundries key={learner} fallBackComponent={BrokenPopups}>
        <Popups />
      </GlobalErrorBoundries>
    )
  );
}
