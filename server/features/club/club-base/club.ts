import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import type { Waiting } from '../club-matching/queue';
import type { Room } from '../club-lobby/rooms';

/** One line of a learner to the broker. */
export interface Peer extends Asker {
  learner: Learner;
  /** The line's own name, which the app has made up. */
  session: string;
  /** What its pass is for: a room, the code of an activity to seek a partner for, or "DEFAULT". */
  room: string;
  topics: Set<string>;
  deliver: (topic: string, body: object) => void;
}

export interface Club {
  rooms: Room[];
  queue: Waiting[];
  /** Whom the last search has found nobody for. */
  disappointed: Set<number>;
  peers: Set<Peer>;
}

/** To everybody who listens to the topic. */
export const tell = ({ peers }: Pick<Club, 'peers'>, topic: string, body: object) =>
  peers.forEach((peer) => peer.topics.has(topic) && peer.deliver(topic, body));

/** What a learner has sent over their line. */
export interface Said {
  club: Club;
  peer: Peer;
  learners: Learners;
  /** The named pieces of the destination. */
  params: Record<string, string>;
  body: Record<string, unknown>;
}

/** What can be sent, by its destination. */
export type Destinations = Record<`/${string}`, (said: Said) => void>;
