import { firstRooms } from '../club-lobby/rooms';
import type { Club } from './club';

/** Journeys side by side must not meet: each has a club of its own. */
const clubs = new Map<string, Club>();

export function clubOf({ testDevice = '' }: { testDevice?: string }): Club {
  const club = clubs.get(testDevice) ?? {
    rooms: firstRooms(),
    queue: [],
    disappointed: new Set(),
    peers: new Set(),
  };
  clubs.set(testDevice, club);
  return club;
}
