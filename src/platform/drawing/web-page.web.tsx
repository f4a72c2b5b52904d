import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { sandboxOf, useFrameMessages } from './frame';
import type { WebPageProps } from './web-page';

export function WebPage({ url, title, style, onLoaded, onFailed, bridge }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  useFrameMessages(frame, (text) => bridge?.onMessage(text));

  const failOffline = useEffectEvent(() => {
    if (!navigator.onLine) onFailed();
  });
  // A frame doesn't report that its page failed to load, but this at least notices if the browser is
  // offline.
  useEffect(() => failOffline(), [url]);

  return (
    <iframe
      ref={frame}
      // The default isn't the whole URL, which may reveal who the learner is.
      title={title ?? new URL(url).hostname}
      src={url}
      sandbox={sandboxOf(url)}
      style={{ border: 'none', width: '100%', ...(StyleSheet.flatten(style) as object) }}
      onLoad={onLoaded}
    />
  );
}

export const isFrameRefusable = true;

export const canInjectScript = false;
