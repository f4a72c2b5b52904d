import { useState } from 'react';

import { partnerOf, type Room } from '#/features/club/club-game/room';

/** The other player. What is still on its way out goes on showing whoever has left. */
export function useLastPartner(room: Room) {
  const partner = partnerOf(room);
  const [last, setLast] = useState(partner);
  if (partner && partner !== last) setLast(partner);
  return partner ?? last;
}
