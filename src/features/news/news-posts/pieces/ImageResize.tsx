import { useEffect, useState } from 'react';
import { Image as Measured } from 'react-native';

import { Picture } from '#/platform/drawing/picture';

import { contentWidth } from '../sizes';

/**
 * Width divided by height of each picture, by address. Cached, so that a picture that scrolls back into view
 * has its size at once.
 */
const shapes = new Map<string, number>();

/** A picture as wide as the post, in its own aspect ratio. It takes no space if it fails to load. */
export function ImageResize({ url }: { url?: string }) {
  const [shape, setShape] = useState(() => shapes.get(url ?? ''));

  useEffect(() => {
    if (!url || shapes.has(url)) return undefined;
    let isGone = false;
    Measured.getSize(
      url,
      (width, height) => {
        if (!width || !height) return;
        shapes.set(url, width / height);
        if (!isGone) setShape(width / height);
      },
      () => {},
    );
    return () => {
      isGone = true;
    };
  }, [url]);

  if (!url || !shape) return null;
  return (
    <Picture
      source={url}
      style={{ width: contentWidth, height: contentWidth / shape, marginTop: 15 }}
      aria-hidden
    />
  );
}
