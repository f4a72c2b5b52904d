import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';

import type { WebPageProps } from './web-page';

const ALLOWED = 'allow-scripts allow-forms allow-popups allow-popups-to-escape-sandbox';

/** A page of another site keeps its own storage; one of this site would get ours. */
const sandboxOf = (url: string) =>
  new URL(url).origin === window.location.origin ? ALLOWED : `${ALLOWED} allow-same-origin`;

export function WebPage({ url, style, onLoaded, onFailed }: WebPageProps) {
  const failOffline = useEffectEvent(() => {
    if (!navigator.onLine) onFailed();
  });
  // A frame tells nobody that its page hasn't come.
  useEffect(() => failOffline(), [url]);

  return (
    <iframe
      title={url}
      src={url}
      sandbox={sandboxOf(url)}
      style={{ border: 'none', width: '100%', ...(StyleSheet.flatten(style) as object) }}
      onLoad={onLoaded}
    />
  );
}

export const isFrameRefusable = true;
