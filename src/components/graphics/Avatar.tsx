import { useState } from 'react';

import { Images } from '#/assets/images';
import { Picture, type PictureProps } from '#/platform/drawing/picture';
import { CommonColors } from '#/theme/colors';

interface Props {
  /** An address, or a packaged picture. */
  uri?: PictureProps['source'];
  /** In points. */
  size: number;
}

/** Somebody's round picture, or the default one where theirs is missing or broken. */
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
