import { Image, type ImageSourcePropType } from 'react-native';

import { ratioW } from '#/theme/scale';

/** The picture across the top of a popup. `height` is scaled to the screen. */
export function HeaderPicture({ source, height }: { source: ImageSourcePropType; height: number }) {
  return (
    <Image
      source={source}
      resizeMode="cover"
      style={{ width: '100%', height: ratioW(height) }}
      aria-hidden
    />
  );
}
