import { useEffect, useRef, useState } from 'react';

import { useTimers } from '#/hooks/timers';

/**
 * The content of a toast. It stays for `duration` milliseconds or, if that is null, until `hide` is called.
 * A call of `show` can set another duration for its own content. New content replaces the old and gets its
 * full time.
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
