import { take } from '../club-base/addresses';
import type { Club, Peer } from '../club-base/club';
import { memberIds } from '../club-base/members';
import { beginAnew, isLearner, isPlayer, isSeated, type Room } from '../club-game/rooms';
import { openMember, type Means, type Member } from './member';

/**
 * How long a learner is alone in a room before a member played by the server joins them, in milliseconds.
 */
const COMES_AFTER = 30_000;

/**
 * Opens a club's host. It notices when learners enter or leave a room, and lets the server play the other
 * people there for as long as a learner is with them.
 */
function openHost(club: Club, means: Means): Peer {
  const members = new Map<number, Member>();
  const arrivals = new Map<Room, NodeJS.Timeout>();
  const first = new Map(
    club.rooms.map(({ name, activity, seats }) => [name, structuredClone({ activity, seats })]),
  );

  function play(room: Room, id: number) {
    const onSaid = (text: string) => {
      for (const [other, member] of members) {
        if (other !== id && member.room === room) member.hear(text);
      }
    };
    const member = openMember({ club, room, id, ...means, onSaid });
    members.set(id, member);
    return member.peer;
  }

  function bringSomebody(room: Room) {
    const id = memberIds.find((each) => !isSeated(club, each));
    if (id) take({ club, peer: play(room, id), body: {} }, `/v2/${room.name}/join`);
  }

  function expectSomebody(room: Room, isAlone: boolean) {
    if (isAlone === arrivals.has(room)) return;
    clearTimeout(arrivals.get(room));
    arrivals.delete(room);
    if (isAlone)
      arrivals.set(
        room,
        setTimeout(() => bringSomebody(room), COMES_AFTER),
      );
  }

  /**
   * Called when the last learner has left a room. Puts the room back to how it was before any learner came.
   */
  function close(room: Room) {
    for (const [id, member] of members) {
      if (member.room !== room) continue;
      member.leave();
      members.delete(id);
    }
    beginAnew(room);
    for (const seat of room.seats) seat.peer = undefined;
    Object.assign(room, structuredClone(first.get(room.name)));
  }

  return {
    // The host has a member's id, because learners only get the messages of rooms in which they have a seat.
    learner: { id: memberIds[0]!, profile: { username: '' } },
    session: 'host',
    room: '',
    headers: {},
    hears: (topic) => /\/(join|exit)$/.test(topic),
    deliver(topic, message) {
      // Waits until everyone in the room has received the message.
      queueMicrotask(() => {
        const room = club.rooms.find(({ name }) => name === topic.split('/')[0]);
        if (!room) return;
        const players = room.seats.filter(isPlayer);
        expectSomebody(room, players.length === 1 && players.every(isLearner));
        if (!room.seats.some(isLearner)) {
          close(room);
          return;
        }
        for (const seat of room.seats) {
          if (isLearner(seat) || seat.peer) continue;
          seat.peer = play(room, seat.id);
          seat.peer.deliver(topic, message);
        }
      });
    },
  };
}

/** Returns a callback for `openBroker` that gives each club a host when somebody first connects. */
export function playMembers(means: Means) {
  const attended = new WeakSet<Club>();
  return (club: Club) => {
    if (attended.has(club)) return;
    attended.add(club);
    club.peers.add(openHost(club, means));
  };
}
