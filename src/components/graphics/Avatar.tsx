import { useState } from 'react';

import { Images } from '#/assets/images';
import { Picture, type PictureProps } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';

interface Props {
  /** The address of the picture, or a bundled picture. */
  uri?: PictureProps['source'];
  /** The diameter in points. */
  size: number;
}

/** A person's round picture. The default picture replaces one that is missing or can't be loaded. */
export function Avatar({ uri, size }: Props) {
  const [broken, setBroken] = useState<Props['uri']>();
  return (
    <Picture
      aria-hidden
      source={uri && uri !== broken ? uri : Images.avatar_default}
      style={{
        width: size,
        height: size,
        borderRadius: size / 2,
        backgroundColor: CommonColors.white1,
      }}
      onError={() => setBroken(uri)}
    />
  );
}
