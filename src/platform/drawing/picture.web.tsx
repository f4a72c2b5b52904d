import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View, type ImageSourcePropType, type ViewStyle } from 'react-native';

import { onReconnected } from '../start-up/reconnected';
import type { GroundProps, PictureProps } from './picture';

/**
 * A transparent pixel, shown instead of a picture that fails to load. Otherwise the browser would draw its
 * icon for a broken image.
 */
const NOTHING = 'data:image/gif;base64,R0lGODlhAQABAAAAACH5BAEKAAEALAAAAAABAAEAAAICTAEAOw==';

/** The picture's URL. Bundled pictures have one, too. */
const addressOf = (source: PictureProps['source']) =>
  typeof source === 'string' ? source : (source as { uri?: string } | undefined)?.uri;

export function Picture({
  source,
  contentFit = 'cover',
  accessibilityLabel,
  alt,
  'aria-hidden': isHidden,
  style,
  onLoad,
  onLoadEnd,
  onError,
}: PictureProps) {
  const uri = addressOf(source);
  const [failed, setFailed] = useState<string>();
  const isShown = !!uri && uri !== failed;
  const image = useRef<HTMLImageElement>(null);
  const loaded = useRef<string>(undefined);

  // The picture may have failed because the browser was offline, so it is loaded again once the browser is
  // back online.
  useEffect(() => (failed ? onReconnected(() => setFailed(undefined)) : undefined), [failed]);

  function tellLoad({ naturalWidth: width, naturalHeight: height }: HTMLImageElement) {
    if (!isShown || loaded.current === uri) return;
    loaded.current = uri;
    onLoad?.({ cacheType: 'none', source: { url: uri, width, height, mediaType: null } });
    onLoadEnd?.();
  }

  // A picture that is rendered ahead of time, out of sight, misses the `load` event if the browser has it
  // cached. So this checks whether it has loaded.
  const look = useEffectEvent(() => {
    if (image.current?.complete && image.current.naturalWidth > 0) tellLoad(image.current);
  });
  useEffect(() => look(), [uri]);

  return (
    <img
      ref={image}
      src={isShown ? uri : NOTHING}
      alt={isShown ? (accessibilityLabel ?? alt ?? '') : ''}
      aria-hidden={isHidden}
      loading="lazy"
      style={{ ...filling, objectFit: contentFit, ...(StyleSheet.flatten(style) as object) }}
      onLoad={({ currentTarget }) => tellLoad(currentTarget)}
      onError={() => {
        setFailed(uri);
        onError?.({ error: `Failed to load image from url: ${uri}` });
        onLoadEnd?.();
      }}
    />
  );
}

/**
 * Makes a picture fill its container, unless its style sets a size. Otherwise the browser would use the
 * file's size.
 */
const filling = { position: 'relative', flexShrink: 0, width: '100%', height: '100%' } as const;

const SIZES = { cover: 'cover', contain: 'contain', fill: '100% 100%' };

export const Ground = ({ source, contentFit = 'cover', style }: GroundProps) => (
  <View
    style={[
      style as ViewStyle,
      {
        backgroundImage: `url("${addressOf(source)}")`,
        backgroundPosition: 'center',
        backgroundRepeat: 'no-repeat',
        backgroundSize: SIZES[contentFit],
      } as object,
    ]}
  />
);

/** Preloads a picture. The browser keeps it in memory as long as the caller keeps the result. */
export async function loadPicture(source: ImageSourcePropType | string): Promise<unknown> {
  const picture = new Image();
  picture.src = addressOf(source) ?? '';
  await picture.decode();
  return picture;
}
