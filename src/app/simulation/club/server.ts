import { ROLE } from '#/features/club/club-base/records';

import { openLearners } from '../../../../server/core/learners';
import { passFor } from '../../../../server/core/passes';
import { ACTIVITIES } from '../../../../server/features/club/club-base/activities';
import type { Club } from '../../../../server/features/club/club-base/club';
import { clubOf } from '../../../../server/features/club/club-base/clubs';
import { memberIds } from '../../../../server/features/club/club-base/members';
import { roomWith } from '../../../../server/features/club/club-game/rooms';
import { world } from '../world';

/** The local server's club, and the way to it. */

export let club: Club;

/** How many messages and requests are on their way. */
export let underway = 0;

/**
 * Opens a new club with two empty rooms. The members that the server plays are all elsewhere, so that the
 * learners meet only each other. Games are short, and have few cards.
 */
export function openClub(names: readonly string[]) {
  underway = 0;
  const learners = openLearners();
  for (const username of names) learners.add({ token: username, profile: { username } });
  club = clubOf({ learners, learner: {} });
  club.rooms = ['room-1', 'room-2'].map((name, place) => ({ id: place + 1, name, seats: [] }));
  const seats = memberIds.map((id) => ({ id, role: ROLE.guest }));
  club.rooms.push({ id: 3, name: 'elsewhere', seats });
  club.lengths = { pre_start: 1, playing: 8, pre_switch: 1, talk: 8 };
  for (const cards of Object.values(club.decks)) cards.length = 4;
}

export const learnerNamed = (name: string) => club.learners.byToken(name)!;

/** A phone's line. */
export interface Line {
  isOffline: boolean;
  /** Whether the line will stall as soon as the app has connected. */
  isWeak: boolean;
  /** Until when the line holds back all messages, in both directions. None of them is lost. */
  stalledUntil: number;
}

/**
 * Makes a way for messages in one direction. They are delayed at random, but keep their order. Those that
 * arrive while `isOpen` returns false are lost.
 */
export function makeWay(line: Line, isOpen = () => true) {
  let latest = 0;
  return (arrive: () => void) => {
    const { between, pick } = world.lineDice;
    const isStalled = line.stalledUntil > Date.now();
    // After a stall, each connection takes a while of its own until it goes on.
    const start = isStalled ? line.stalledUntil + between(0, 5000) : Date.now();
    latest = Math.max(latest, start + pick(between(5, 100), between(5, 1000)));
    underway += 1;
    setTimeout(() => {
      underway -= 1;
      if (isOpen()) arrive();
    }, latest - Date.now());
  };
}

/** The replies to the app's requests. */
const replies = {
  pass: (name: string, { room }: { room: string }): unknown => passFor(learnerNamed(name), room),
  activities: () => ACTIVITIES,
  cards: (name: string, { room_name }: { room_name: string }) =>
    roomWith(club, learnerNamed(name).id, room_name)?.game?.deck() ?? {},
};

export const requestOf = (name: string, line: Line) =>
  function ask(request: keyof typeof replies, data: never) {
    const way = makeWay(line);
    return new Promise((resolve, reject) => {
      way(() => {
        if (line.isOffline) {
          reject(new Error('The phone is offline.'));
          return;
        }
        const reply = JSON.stringify(replies[request](name, data));
        way(() => resolve(JSON.parse(reply)));
      });
    });
  };
