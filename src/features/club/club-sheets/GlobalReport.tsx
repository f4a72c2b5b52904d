import { useImperativeHandle, type Ref } from 'react';

import type { Room } from '#/features/club/club-game/room';

interface Props {
  ref?: Ref<{ collapse: () => void }>;
  room: Room;
  /** The address of a picture of the room. */
  imageUri?: string;
}

/** The sheet in which somebody tells what is wrong in the room. */
export function GlobalReport({ ref }: Props) {
  useImperativeHandle(ref, () => ({ collapse() {} }));
  return null;
}
