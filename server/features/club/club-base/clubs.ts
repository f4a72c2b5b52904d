import type { Call } from '../../../core/call';
import type { Learners } from '../../../core/learners';
import { LENGTHS } from '../club-game/game';
import { firstRooms } from '../club-game/rooms';
import type { Club } from './club';

const clubs = new WeakMap<Learners, Map<string | undefined, Club>>();

/** There is one. Only journeys, which play side by side, have a club each and never meet. */
export function clubOf({ learners, learner }: Pick<Call, 'learners' | 'learner'>): Club {
  const all = clubs.get(learners) ?? new Map<string | undefined, Club>();
  clubs.set(learners, all);
  const club = all.get(learner.testDevice) ?? {
    learners,
    rooms: firstRooms(),
    queue: [],
    disappointed: new Set(),
    peers: new Set(),
    played: new Map(),
    lengths: LENGTHS,
  };
  all.set(learner.testDevice, club);
  return club;
}
