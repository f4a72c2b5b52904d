import type { ComponentProps } from 'react';

import { Avatar } from '#/components/graphics/Avatar';
import { ratioW } from '#/theme/scale';

/** The picture of somebody in the club, with its size in design units. */
export const ClubAvatar = ({ uri, size }: ComponentProps<typeof Avatar>) => (
  <Avatar uri={uri} size={ratioW(size)} />
);
