import { Image, type ImageSourcePropType } from 'react-native';

import { ratioW } from '#/theme/scale';

/** The picture across the top of an invitation's card; the height is that of the drawing. */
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
