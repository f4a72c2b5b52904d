import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import type { Decks, Lengths } from '../club-game/game';
import type { Room } from '../club-game/rooms';
import type { Waiting } from '../club-matching/queue';

/** One line of a learner to the broker. */
export interface Peer extends Asker {
  learner: Learner;
  /** The line's own name, which the app has made up. */
  session: string;
  /** What its pass is for: a room, the code of an activity to seek a partner for, or "DEFAULT". */
  room: string;
  hears: (topic: string) => boolean;
  deliver: (topic: string, body: object) => void;
}

export interface Club {
  learners: Learners;
  rooms: Room[];
  queue: Waiting[];
  /** Whom the last search has found nobody for. */
  disappointed: Set<number>;
  peers: Set<Peer>;
  /** Games that are over, by the players' names for them, until they reach their figures. */
  played: Map<number, { id: number; minutes: number; partners: number }>;
  /** How long the phases of a game last. */
  lengths: Lengths;
  decks: Decks;
}

/** To everybody who listens and may. Each gets addresses of pictures that they can reach. */
export function tell(
  { peers }: Club,
  topic: string,
  bodyFor: (asker: Asker) => object,
  mayHear: (peer: Peer) => boolean = () => true,
) {
  for (const peer of peers) {
    if (peer.hears(topic) && mayHear(peer)) peer.deliver(topic, bodyFor(peer));
  }
}

/** What a learner has sent over their line. */
export interface Said {
  club: Club;
  peer: Peer;
  /** The named pieces of the destination. */
  params: Record<string, string>;
  body: Record<string, unknown>;
}

/** What can be sent, by its destination. */
export type Destinations = Record<`/${string}`, (said: Said) => void>;
