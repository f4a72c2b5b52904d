import type { Learner } from '../../../core/learner';
import type { Learners } from '../../../core/learners';
import type { Asker } from '../../../core/media';
import type { Decks, Lengths } from '../club-game/game';
import type { Room } from '../club-game/rooms';
import type { Waiting } from '../club-matching/queue';

/**
 * A person's connection to the club's message broker. Members played by the server have one, too, but
 * without a network.
 */
export interface Peer extends Asker {
  learner: Learner;
  /** The connection's id, which the app has made up. */
  session: string;
  /**
   * What the learner has connected for: a room, an activity that they want a partner for, or "DEFAULT" for
   * the chat. The pass with which they connect is valid only for this.
   */
  room: string;
  hears: (topic: string) => boolean;
  deliver: (topic: string, body: object) => void;
}

export interface Club {
  learners: Learners;
  rooms: Room[];
  queue: Waiting[];
  /**
   * Ids of the learners whose last search for a partner found nobody. Their next search finds a member
   * played by the server.
   */
  disappointed: Set<number>;
  peers: Set<Peer>;
  /**
   * What each player has earned in a finished game. The key is their `turn_play`, an id for their part in
   * this game. When their app sends its summary of the game, the entry is added to their profile and removed
   * here.
   */
  played: Map<number, { id: number; minutes: number; partners: number }>;
  lengths: Lengths;
  decks: Decks;
}

/**
 * Sends a message to everyone who has subscribed to the topic, if `mayHear` allows it. `bodyFor` builds the
 * message for each receiver, because the addresses of pictures depend on the receiver's device.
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

/** A message that has arrived over a connection. */
export interface Said {
  club: Club;
  peer: Peer;
  /** The values of the destination's placeholders, such as `:room`. */
  params: Record<string, string>;
  body: Record<string, unknown>;
}

/** The handlers of messages, by destination. */
export type Destinations = Record<`/${string}`, (said: Said) => void>;
