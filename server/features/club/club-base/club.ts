import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import type { Decks, Lengths } from '../club-game/game';
import type { Room } from '../club-game/rooms';
import type { Waiting } from '../club-matching/queue';

/** A learner's connection to the broker. */
export interface Peer extends Asker {
  learner: Learner;
  /** The connection's id, which the app has made up. */
  session: string;
  /**
   * What the connection's pass is for: a room, the activity that a partner is wanted for, or "DEFAULT" for
   * the chat.
   */
  room: string;
  hears: (topic: string) => boolean;
  deliver: (topic: string, body: object) => void;
}

export interface Club {
  learners: Learners;
  rooms: Room[];
  queue: Waiting[];
  /** Ids of the learners whose last search for a partner found nobody. */
  disappointed: Set<number>;
  peers: Set<Peer>;
  /** Finished games whose summary hasn't arrived yet, by each player's `turn_play`. */
  played: Map<number, { id: number; minutes: number; partners: number }>;
  lengths: Lengths;
  decks: Decks;
}

/**
 * Sends a message to everyone who has subscribed to the topic, if `mayHear` allows it. `bodyFor` builds it
 * for each receiver, because the addresses of pictures depend on their device.
 */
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

/** A message that a learner has sent over their connection. */
export interface Said {
  club: Club;
  peer: Peer;
  /** The named parts of the destination, such as `:room`. */
  params: Record<string, string>;
  body: Record<string, unknown>;
}

/** Handlers for the learners' messages, by destination. */
export type Destinations = Record<`/${string}`, (said: Said) => void>;
