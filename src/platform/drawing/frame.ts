import { useEffect, useEffectEvent, type RefObject } from 'react';

const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** For a frame in the browser. A page of another site keeps its own storage; one of this site would get ours. */
export const sandboxOf = (url: string) =>
  new URL(url).origin === window.location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

/** Hears the messages of one frame, and of no other window. */
export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  onMessage: (text: string) => void,
) {
  // Any window may post to ours. The origin doesn't tell which: a sandboxed page has none.
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    const isOwn = source !== null && source === frame.current?.contentWindow;
    if (isOwn && typeof data === 'string') onMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);
}
