import { useEffect, useRef, useState } from 'react';

import { useTimers } from '#/hooks/timers';

/**
 * What a toast shows for `duration` milliseconds, or until it is hidden when that is null; a content may
 * bring a time of its own. A newer content takes the place of the one before and has its whole time.
 */
export function useTimedContent<Content extends object>(
  duration: number | null = null,
  onHidden?: () => void,
) {
  const [content, setContent] = useState<Content | null>(null);
  const after = useTimers();
  const callOff = useRef<() => void>(undefined);
  const tellHidden = useRef(onHidden);

  useEffect(() => {
    tellHidden.current = onHidden;
  });

  function hide() {
    callOff.current?.();
    setContent(null);
    tellHidden.current?.();
  }

  function show(next: Content, time = duration) {
    callOff.current?.();
    setContent(next);
    if (time !== null) callOff.current = after(time, hide);
  }

  return { content, show, hide };
}
