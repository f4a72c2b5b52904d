import type { RoomCensusEntry } from '../../../../src/features/club/club-lobby/records';
import type { Asker } from '../../../core/media';
import { activityNamed } from '../club-base/activities';
import type { Club } from '../club-base/club';
import { personOf } from '../club-base/people';
import { isDeserted, isKeptFrom, MOST } from '../club-game/rooms';

/** The rooms in the lobby, and the people in them. */
export const censusOf = (club: Club, asker: Asker): RoomCensusEntry[] =>
  club.rooms
    .filter((room) => !isKeptFrom(room, asker.learner.id) && !isDeserted(room))
    .map(({ id, name, activity, seats }) => ({
      id,
      room: name,
      activity: activityNamed(activity)?.title,
      participants: seats.map((seat) => personOf(asker, club, seat.id)),
      participant_count: seats.length,
      is_full_participant: seats.length >= MOST,
    }));
