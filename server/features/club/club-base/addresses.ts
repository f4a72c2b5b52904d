import { matchPath } from '../../../core/paths';
import { chatting, partnerIn } from '../club-chat/letters';
import { playing } from '../club-game/playing';
import { leaveRoom, rooms } from '../club-game/rooms';
import { leaveQueue, queue } from '../club-matching/queue';
import type { Club, Destinations, Peer, Said } from './club';
import { noteVisit } from './people';

const destinations = Object.entries<Destinations[`/${string}`]>({
  ...rooms,
  ...playing,
  ...queue,
  ...chatting,
}).map(([path, act]) => ({ pieces: path.split('/'), act }));

/** Handles a message that was sent to this destination. Unknown destinations are ignored. */
export function take(said: Omit<Said, 'params'>, destination: string) {
  const asked = destination.split('/');
  for (const { pieces, act } of destinations) {
    const params = matchPath(pieces, asked);
    if (params) act({ ...said, params });
  }
}

/**
 * Whether a connection may subscribe to the topic. Learners only get messages about their own room, their
 * search for a partner and their chats.
 */
export function mayHear({ learner, session, room }: Peer, topic: string) {
  const [first = '', second = ''] = topic.split('/');
  switch (first) {
    case 'list_room':
    case 'list_conversation':
    case 'message_success':
      return second === String(learner.id);
    case 'detail_conversation':
      return partnerIn(second, learner.id) !== undefined;
    default:
      return first === (second === 'matching' ? session : room);
  }
}

/**
 * Called when a connection closes. This is how the club notices that somebody has left, because the app
 * sends no message about it.
 */
export function leave(club: Club, peer: Peer) {
  club.peers.delete(peer);
  leaveQueue(club, peer);
  leaveRoom(club, peer);
  noteVisit(peer.learner);
}
