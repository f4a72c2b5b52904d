import {
  CLUB_ACTIVITY,
  ROLE,
  type ClubActivity,
  type Role,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type { RoomCensusEntry } from '../../../../src/features/club/club-lobby/records';
import type { Asker } from '../../../core/media';
import { activityNamed } from '../club-base/activities';
import { tell, type Club, type Destinations, type Peer } from '../club-base/club';
import { memberIds } from '../club-base/members';
import { personOf } from '../club-base/people';

interface Seat {
  id: number;
  role: Role;
  /** Absent for those whom the server plays. */
  peer?: Peer;
}

export interface Room {
  id: number;
  name: string;
  activity?: ClubActivity;
  seats: Seat[];
  /** Of a room that was found for a search: for some seconds only these may come. */
  keptFor?: number[];
  /** It was found for a search, and goes with the last learner. */
  isPassing?: boolean;
}

/** Two play, and two may look on. */
const MOST = 4;

const PLAYERS = [ROLE.owner1, ROLE.owner2];

const seated = (ids: number[]): Seat[] =>
  ids.map((id, place) => ({ id, role: PLAYERS[place] ?? ROLE.guest }));

/** One of each kind: empty, with somebody who waits, in each game, full, and before a game. */
export function firstRooms(): Room[] {
  const free = [...memberIds];
  const { GUESSING_WORD, MINI_TALK } = CLUB_ACTIVITY;
  const kinds: [people: number, activity?: ClubActivity][] = [
    [0],
    [1],
    [2, GUESSING_WORD],
    [2, MINI_TALK],
    [MOST, GUESSING_WORD],
    [2],
  ];
  return kinds.map(([people, activity], place) => ({
    id: place + 1,
    name: `room-${place + 1}`,
    activity,
    seats: seated(free.splice(0, people)),
  }));
}

export const isSeated = ({ rooms }: Club, id: number) =>
  rooms.some(({ seats }) => seats.some((seat) => seat.id === id));

const isKeptFrom = ({ keptFor }: Room, id: number) => !!keptFor && !keptFor.includes(id);

export const censusOf = (club: Club, asker: Asker): RoomCensusEntry[] =>
  club.rooms
    .filter((room) => !isKeptFrom(room, asker.learner.id))
    .map(({ id, name, activity, seats }) => ({
      id,
      room: name,
      activity: activityNamed(activity)?.title,
      participants: seats.map((seat) => personOf(asker, club, seat.id)),
      participant_count: seats.length,
      is_full_participant: seats.length >= MOST,
    }));

const tellRoom = (club: Club, { name, activity, seats }: Room, event: 'join' | 'exit') =>
  tell(club, `${name}/${event}`, (asker): RoomInfo => ({
    room: name,
    activity: activity ?? '',
    users: seats.map(({ id, role }) => ({ ...personOf(asker, club, id), role })),
  }));

/** Rooms that were found for a search go once no learner is in them. */
function sweep(club: Club) {
  club.rooms = club.rooms.filter(
    ({ isPassing, keptFor, seats }) => !isPassing || keptFor || seats.some(({ peer }) => peer),
  );
}

/** Milliseconds that a pair has to come before anybody else may. */
const KEPT = 10_000;

/** For two who want to do the same, one of whom the server may play. */
export function openRoom(club: Club, ids: number[]) {
  const id = 1 + Math.max(...club.rooms.map((room) => room.id));
  const room: Room = {
    id,
    // The same number comes again, and its old passes are still about.
    name: `room-${id}-${Date.now()}`,
    seats: seated(ids.filter((each) => memberIds.includes(each))),
    keptFor: ids,
    isPassing: true,
  };
  club.rooms.push(room);
  setTimeout(() => {
    room.keptFor = undefined;
    sweep(club);
  }, KEPT);
  return room.name;
}

export function leaveRoom(club: Club, peer: Peer) {
  for (const room of club.rooms) {
    const seat = room.seats.find((each) => each.peer === peer);
    if (!seat) continue;
    room.seats = room.seats.filter((each) => each !== seat);
    // Nobody plays alone.
    if (seat.role !== ROLE.guest) room.activity = undefined;
    tellRoom(club, room, 'exit');
  }
  sweep(club);
}

export const rooms: Destinations = {
  '/v2/:room/join': ({ club, peer, params }) => {
    const { id } = peer.learner;
    const room = club.rooms.find(({ name }) => name === params.room && name === peer.room);
    if (!room || isKeptFrom(room, id)) return;
    // Whoever comes again, over another line, takes their own seat.
    const others = room.seats.filter((seat) => seat.id !== id);
    if (others.length >= MOST) return;
    const role = PLAYERS.find((free) => others.every((seat) => seat.role !== free)) ?? ROLE.guest;
    room.seats = [...others, { id, role, peer }];
    tellRoom(club, room, 'join');
  },

  '/v2/:room/activity/:activity': ({ club, peer, params }) => {
    const room = club.rooms.find(({ name }) => name === params.room);
    const isPlayer = room?.seats.some((seat) => seat.peer === peer && seat.role !== ROLE.guest);
    const activity = activityNamed(params.activity)?.activity;
    if (room && isPlayer && activity) room.activity = activity;
  },
};
