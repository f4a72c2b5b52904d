import { useEffect, useEffectEvent, type RefObject } from 'react';

const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/**
 * The `sandbox` attribute for a frame that shows `url`. Pages of other sites may use their own storage. A
 * page of the app's own site may not, because it would get access to the app's storage.
 */
export const sandboxOf = (url: string) =>
  new URL(url).origin === window.location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

/** Receives the messages of one frame and ignores those of all other windows. */
export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  onMessage: (text: string) => void,
) {
  // Any browser window can send messages to this one, so `source` is compared with the frame. `origin`
  // wouldn't do, because it is "null" for a sandboxed page of the app's own site.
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
