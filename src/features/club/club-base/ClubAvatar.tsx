import type { ComponentProps } from 'react';

import { Avatar } from '#/components/graphics/Avatar';
import { ratioW } from '#/theme/scale';

/** A picture of a person in the club. `size` is in design units. */
export const ClubAvatar = ({ uri, size }: ComponentProps<typeof Avatar>) => (
  <Avatar uri={uri} size={ratioW(size)} />
);
