import {
  CLUB_ACTIVITY,
  ROLE,
  type ClubActivity,
  type Role,
  type RoomInfo,
} from '../../../../src/features/club/club-base/records';
import type { Asker } from '../../../core/media';
import { activityNamed } from '../club-base/activities';
import { tell, type Club, type Destinations, type Peer } from '../club-base/club';
import { memberIds } from '../club-base/members';
import { personOf } from '../club-base/people';
import type { Game } from './game';

export interface Seat {
  id: number;
  role: Role;
  /** The person's connection, over which they receive the room's messages. */
  peer?: Peer;
  /** The server's id for this player's part in the game. */
  turnPlay?: number;
  /** How many words the player has guessed. */
  score?: number;
  isReady?: boolean;
  /** Whether the player has invited their partner to another game. */
  isContinue?: boolean;
  isMicOff?: boolean;
  /** Whether the player has given their partner hearts for this game. */
  hasRated?: boolean;
}

export interface Room {
  id: number;
  name: string;
  activity?: ClubActivity;
  seats: Seat[];
  /** The current game. When it is over, it stays here until a player leaves or both start over. */
  game?: Game;
  /**
   * The ids of the people for whom a search has opened the room. Nobody else may enter during the first
   * seconds. After that, this is undefined.
   */
  keptFor?: number[];
  /**
   * Whether the room was opened by a search for a partner. Such a room is removed after its learners have
   * left.
   */
  isPassing?: boolean;
  /** The timer that removes the room, unless learners have come back by then. */
  sweep?: NodeJS.Timeout;
}

/** Whether a person is a learner, and not a member played by the server. */
export const isLearner = ({ id }: Pick<Seat, 'id'>) => !memberIds.includes(id);

/** The number of seats in a room: two people play, and two may watch. */
export const MOST = 4;

const PLAYERS = [ROLE.owner1, ROLE.owner2];

export const isPlayer = ({ role }: Seat) => role !== ROLE.guest;

const seated = (ids: number[]): Seat[] =>
  ids.map((id, place) => ({ id, role: PLAYERS[place] ?? ROLE.guest }));

/**
 * The rooms of a new club, one of each kind: an empty one, one with a single person, one for each activity,
 * a full one, and one with two people who haven't chosen an activity yet.
 */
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

export const isKeptFrom = ({ keptFor }: Room, id: number) => !!keptFor && !keptFor.includes(id);

/** Whether the room was opened by a search, and is neither reserved nor used by learners any more. */
export const isDeserted = ({ isPassing, keptFor, seats }: Room) =>
  !!isPassing && !keptFor && !seats.some(isLearner);

/** The room with this name, if the person has a seat in it. */
export const roomWith = ({ rooms }: Club, id: number, name?: string) =>
  rooms.find((room) => room.name === name && room.seats.some((seat) => seat.id === id));

/** The whole state of a room. Most messages to the people in the room contain it. */
const recordOf = (club: Club, asker: Asker, { name, activity, seats, game }: Room): RoomInfo => ({
  room: name,
  activity: activity ?? '',
  users: seats.map(({ id, role, ...seat }) => ({
    ...personOf(asker, club, id),
    role,
    score: seat.score ?? 0,
    turn_play: seat.turnPlay,
    is_ready: !!seat.isReady,
    is_continue: !!seat.isContinue,
    is_turn_off_mic: !!seat.isMicOff,
    favorite_score: club.learners.byId(id)?.club?.favorite_score ?? 0,
  })),
  ...(game && !game.isOver() && { start_at: game.startAt, ...game.deck(), ...game.time() }),
});

/**
 * Sends a message to everybody in the room. Learners who have a pass for the room but no seat don't receive
 * it, so that they can't eavesdrop.
 */
export function tellIn(
  club: Club,
  { name, seats }: Room,
  event: string,
  bodyFor: (asker: Asker) => object,
) {
  tell(club, `${name}/${event}`, bodyFor, (peer) =>
    isLearner(peer.learner) ? seats.some((seat) => seat.peer === peer) : true,
  );
}

export const tellRoom = (club: Club, room: Room, event: string) =>
  tellIn(club, room, event, (asker) => recordOf(club, asker, room));

/**
 * How long a room from a search is kept after its learners have left, in milliseconds, so that they can come
 * back if they have only lost the connection.
 */
const MISSED = 60_000;

function sweepLater(club: Club, room: Room) {
  clearTimeout(room.sweep);
  room.sweep = setTimeout(() => {
    if (isDeserted(room)) club.rooms = club.rooms.filter((each) => each !== room);
  }, MISSED);
}

/** How long a room is reserved for the people whom a search has paired, in milliseconds. */
const KEPT = 10_000;

/**
 * Opens a room for two people who want the same activity. One of them may be a member played by the server.
 */
export function openRoom(club: Club, ids: number[]) {
  const id = 1 + Math.max(...club.rooms.map((room) => room.id));
  const room: Room = {
    id,
    // The time makes the name unique. Ids are reused, and a pass for an earlier room with the same id may
    // still be valid.
    name: `room-${id}-${Date.now()}`,
    seats: seated(ids.filter((each) => memberIds.includes(each))),
    keptFor: ids,
    isPassing: true,
  };
  club.rooms.push(room);
  setTimeout(() => {
    room.keptFor = undefined;
    sweepLater(club, room);
  }, KEPT);
  return room.name;
}

/** Ends the game and resets the players, except for their roles and microphones. */
export function beginAnew(room: Room) {
  room.game?.end();
  room.game = undefined;
  room.seats = room.seats.map(({ id, role, peer, isMicOff }) => ({ id, role, peer, isMicOff }));
}

function vacate(club: Club, room: Room, seat: Seat) {
  room.seats = room.seats.filter((each) => each !== seat);
  if (isPlayer(seat)) {
    // Nobody can play alone, so the remaining player chooses an activity again.
    if (room.game) room.activity = undefined;
    beginAnew(room);
    for (const other of room.seats) if (isPlayer(other)) other.role = ROLE.owner1;
  }
  tellRoom(club, room, 'exit');
}

export function leaveRoom(club: Club, peer: Peer) {
  for (const room of club.rooms) {
    const seat = room.seats.find((each) => each.peer === peer);
    if (!seat) continue;
    vacate(club, room, seat);
    if (isDeserted(room)) sweepLater(club, room);
  }
}

/** The room that a message names, and the sender's seat in it. */
export function findSeat(club: Club, peer: Peer, name = '') {
  const room = club.rooms.find((each) => each.name === name);
  const seat = room?.seats.find((each) => each.peer === peer);
  return room && seat && { room, seat };
}

export const rooms: Destinations = {
  '/v2/:room/join': ({ club, peer, params }) => {
    const { id } = peer.learner;
    const room = club.rooms.find(({ name }) => name === params.room && name === peer.room);
    if (!room || isKeptFrom(room, id)) return;
    // On a slow line, this message may arrive after the learner has opened a newer connection.
    const isOwn = (each: Peer) => each.learner.id === id && each.room === room.name;
    if ([...club.peers].findLast(isOwn) !== peer) return;
    // A learner who reconnects gets their own seat back, and continues to play.
    const own = room.seats.find((seat) => seat.id === id);
    const others = room.seats.filter((seat) => seat.id !== id);
    if (others.length >= MOST) return;
    const role = PLAYERS.find((free) => others.every((seat) => seat.role !== free)) ?? ROLE.guest;
    room.seats = [...others, { ...own, id, role, peer }];
    tellRoom(club, room, 'join');
  },

  '/v2/:room/activity/:activity': ({ club, peer, params }) => {
    const { room, seat } = findSeat(club, peer, params.room) ?? {};
    const activity = activityNamed(params.activity)?.activity;
    if (!room || !seat || !isPlayer(seat) || !activity || room.game) return;
    room.activity = activity;
    tellRoom(club, room, 'start');
  },
};
