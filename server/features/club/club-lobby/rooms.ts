import {
  CLUB_ACTIVITY,
  ROLE,
  type ClubActivity,
  type Role,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import { tell, type Club, type Destinations, type Peer, type Said } from '../club-base/club';
import { isMember, memberIds, personOf } from '../club-base/people';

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
  isFull?: boolean;
  /** Found for these two, who have some seconds to come before anybody else may. */
  kept?: { ids: number[]; until: number };
  /** It was found for a search, and goes with the last who leaves. */
  isPassing?: boolean;
}

/** In words, as the lobby shows it. */
export const ACTIVITIES: Record<ClubActivity, string> = {
  guessing_word: 'Đoán từ',
  mini_talk: 'Trò chuyện',
};

const MOST = 8;

/** Milliseconds. */
const KEPT_FOR = 10_000;

const ROLES = [ROLE.owner1, ROLE.owner2];

const seated = (ids: number[]): Seat[] =>
  ids.map((id, place) => ({ id, role: ROLES[place] ?? ROLE.guest }));

/** One of each kind: empty, with somebody who waits, in each game, full, and before a game. */
export function firstRooms(): Room[] {
  const { GUESSING_WORD, MINI_TALK } = CLUB_ACTIVITY;
  const kinds: Partial<Room>[] = [
    {},
    { seats: seated(memberIds.slice(0, 1)) },
    { seats: seated(memberIds.slice(1, 3)), activity: GUESSING_WORD },
    { seats: seated(memberIds.slice(3, 5)), activity: MINI_TALK },
    { seats: seated(memberIds.slice(5, 7)), activity: GUESSING_WORD, isFull: true },
    { seats: seated(memberIds.slice(7, 9)) },
  ];
  return kinds.map((kind, place) => ({
    id: place + 1,
    name: `room-${place + 1}`,
    seats: [],
    ...kind,
  }));
}

export const isOfRoom = (peer: Peer, room: string) => peer.room === room;

const isFull = ({ isFull: isClosed, seats }: Room) => !!isClosed || seats.length >= MOST;

const isKeptFrom = ({ kept }: Room, id: number) =>
  !!kept && Date.now() < kept.until && !kept.ids.includes(id);

export function censusOf(club: Club, asker: Asker, learners: Learners) {
  return club.rooms
    .filter((room) => !isKeptFrom(room, asker.learner.id))
    .map((room) => ({
      id: room.id,
      room: room.name,
      activity: room.activity ? ACTIVITIES[room.activity] : null,
      participants: room.seats.map(({ id }) => personOf(asker, learners, id)),
      participant_count: room.seats.length,
      is_full_participant: isFull(room),
    }));
}

const infoOf = ({ name, activity, seats }: Room, asker: Asker, learners: Learners): RoomInfo => ({
  room: name,
  activity: activity ?? '',
  users: seats.map(({ id, role }) => ({ ...personOf(asker, learners, id), role })),
});

const tellRoom = (
  { club, peer, learners }: Pick<Said, 'club' | 'peer' | 'learners'>,
  room: Room,
  event: string,
) => tell(club, `/ovtopic-stream/${room.name}/${event}`, infoOf(room, peer, learners));

/** A room for two who want to do the same, one of whom the server may play. */
export function openRoom(club: Club, activity: ClubActivity, ids: number[]): Room {
  const id = 1 + Math.max(...club.rooms.map((room) => room.id));
  const room: Room = {
    id,
    name: `room-${id}-${Date.now()}`,
    seats: seated(ids.filter(isMember)),
    kept: { ids, until: Date.now() + KEPT_FOR },
    isPassing: true,
  };
  club.rooms.push(room);
  // Nobody may have come.
  setTimeout(() => sweep(club), KEPT_FOR);
  return room;
}

/** Rooms that were found for a search go once no learner is in them. */
function sweep(club: Club) {
  club.rooms = club.rooms.filter(
    ({ isPassing, seats, kept }) =>
      !isPassing || seats.some(({ peer }) => peer) || (kept && Date.now() < kept.until),
  );
}

export function leaveRoom(said: Pick<Said, 'club' | 'peer' | 'learners'>) {
  const { club, peer } = said;
  const room = club.rooms.find(({ seats }) => seats.some((seat) => seat.peer === peer));
  if (!room) return;
  room.seats = room.seats.filter((seat) => seat.peer !== peer);
  if (!room.seats.some(({ role }) => role !== ROLE.guest)) room.activity = undefined;
  tellRoom(said, room, 'exit');
  sweep(club);
}

export const rooms: Destinations = {
  '/v2/:room/join': (said) => {
    const { club, peer, params } = said;
    const { id } = peer.learner;
    const room = club.rooms.find(({ name }) => name === params.room);
    if (!room || !isOfRoom(peer, room.name) || isKeptFrom(room, id)) return;
    const others = room.seats.filter((seat) => seat.id !== id);
    if (isFull(room) && others.length === room.seats.length) return;
    const role = ROLES.find((free) => others.every((seat) => seat.role !== free)) ?? ROLE.guest;
    room.seats = [...others, { id, role, peer }];
    tellRoom(said, room, 'join');
  },

  '/v2/:room/activity/:activity': (said) => {
    const { club, peer, params } = said;
    const room = club.rooms.find(({ seats }) => seats.some((seat) => seat.peer === peer));
    const activity = params.activity as ClubActivity;
    if (room && room.name === params.room && activity in ACTIVITIES) room.activity = activity;
  },
};
