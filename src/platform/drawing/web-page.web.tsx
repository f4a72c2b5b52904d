import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { WebPageProps } from './web-page';

const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** A page of another site keeps its own storage; one of this site would get ours. */
const sandboxOf = (url: string) =>
  new URL(url).origin === window.location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

export function WebPage({ url, title, style, onLoaded, onFailed, bridge }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);

  const failOffline = useEffectEvent(() => {
    if (!navigator.onLine) onFailed();
  });
  // A frame tells nobody that its page hasn't come.
  useEffect(() => failOffline(), [url]);

  // Any window may post to ours. The origin doesn't tell which: a sandboxed page has none.
  const hear = useEffectEvent(({ source, data }: MessageEvent) => {
    const isOwn = source !== null && source === frame.current?.contentWindow;
    if (isOwn && typeof data === 'string') bridge?.onMessage(data);
  });
  useEffect(() => {
    const listen = (event: MessageEvent) => hear(event);
    window.addEventListener('message', listen);
    return () => window.removeEventListener('message', listen);
  }, []);

  return (
    <iframe
      ref={frame}
      title={title ?? url}
      src={url}
      sandbox={sandboxOf(url)}
      style={{ border: 'none', width: '100%', ...(StyleSheet.flatten(style) as object) }}
      onLoad={onLoaded}
    />
  );
}

export const isFrameRefusable = true;

export const canInjectScript = false;
