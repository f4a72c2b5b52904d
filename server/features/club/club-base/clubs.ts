import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import { LENGTHS, newDecks } from '../club-game/game';
import { firstRooms } from '../club-game/rooms';
import type { Club } from './club';

interface Whose {
  learners: Learners;
  learner: Pick<Learner, 'testDevice'>;
}

const clubs = new WeakMap<Learners, Map<string | undefined, Club>>();

/**
 * The learner's club. All learners share one, except in journeys (the browser tests). Each journey has its
 * own club, because journeys run in parallel.
 */
export function clubOf({ learners, learner }: Whose): Club {
  const all = clubs.get(learners) ?? new Map<string | undefined, Club>();
  clubs.set(learners, all);
  const club = all.get(learner.testDevice) ?? {
    learners,
    rooms: firstRooms(),
    queue: [],
    disappointed: new Set(),
    peers: new Set(),
    played: new Map(),
    lengths: { ...LENGTHS },
    decks: newDecks(),
  };
  all.set(learner.testDevice, club);
  return club;
}
