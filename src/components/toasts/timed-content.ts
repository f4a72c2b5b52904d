import { useEffect, useRef, useState } from 'react';

/**
 * What a toast shows for `duration` milliseconds, or until it is hidden when that is null; a content may
 * bring a time of its own. A newer content takes the place of the one before and has its whole time.
 */
export function useTimedContent<Content extends object>(
  duration: number | null = null,
  onHidden?: () => void,
) {
  const [content, setContent] = useState<Content | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const tellHidden = useRef(onHidden);

  useEffect(() => {
    tellHidden.current = onHidden;
  });
  useEffect(() => () => clearTimeout(timer.current), []);

  function hide() {
    clearTimeout(timer.current);
    setContent(null);
    tellHidden.current?.();
  }

  function show(next: Content, time = duration) {
    clearTimeout(timer.current);
    setContent(next);
    if (time !== null) timer.current = setTimeout(hide, time);
  }

  return { content, show, hide };
}
