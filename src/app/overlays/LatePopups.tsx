import { useEffect, useState, type ComponentType } from 'react';

import {
  GlobalErrorBoundries,
  type FallbackProps,
} from '#/components/failures/GlobalErrorBoundries';
import { showError } from '#/components/toasts/toast-facade';
import type { ScreenModule } from '#/services/feature';

/** How long the first screen may render undisturbed before the popups load, in milliseconds. */
const LATER_MS = 300;
/** Milliseconds until popups that failed to load or render are tried again. */
const AGAIN_MS = 5000;

/**
 * Replaces popups that have failed to render, so that the rest of the app keeps working. It shows an error
 * message, and soon mounts the popups again, closed.
 */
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
  /** The learner's access token. When it changes, the popups are mounted again, which closes them. */
  learner?: string;
}

/**
 * Loads popups in the background and mounts them. If loading fails, for example offline, it tries again
 * until it succeeds.
 */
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
