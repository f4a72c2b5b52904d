import { chatting, hasSeen, isInConversation } from '../club-chat/letters';
import { isOfRoom, leaveRoom, rooms } from '../club-lobby/rooms';
import { leaveQueue, queue } from '../club-matching/queue';
import { matchPath } from '../../../core/paths';
import type { Destinations, Peer, Said } from './club';
import { clubUserOf } from './people';

const DESTINATIONS = '/app/ovdiscuss-stream';
const TOPICS = '/ovtopic-stream';

const table = Object.entries<Destinations[`/${string}`]>({ ...rooms, ...queue, ...chatting });

/** Does what a learner has sent to a destination. Others are nobody's. */
export function hear(said: Omit<Said, 'params'>, destination: string) {
  for (const [path, act] of table) {
    const params = matchPath(`${DESTINATIONS}${path}`.split('/'), destination.split('/'));
    if (params) act({ ...said, params });
  }
}

/** Each hears of their own rooms, searches and messages only. */
export function isHeardBy(peer: Peer, topic: string) {
  const [, root, first = '', second = ''] = topic.split('/');
  if (`/${root}` !== TOPICS) return false;
  if (second === 'matching') return first === peer.session;
  if (first === 'detail_conversation') return isInConversation(peer.learner.id, second);
  if (['list_room', 'list_conversation', 'message_success'].includes(first)) {
    return second === String(peer.learner.id);
  }
  return isOfRoom(peer, first);
}

/** Whoever opens a conversation has read it. */
export function listen(said: Pick<Said, 'club' | 'peer' | 'learners'>, topic: string) {
  const [, , first, conversation = ''] = topic.split('/');
  if (first === 'detail_conversation') hasSeen(said, conversation);
}

/** A line is closed: also where the network dropped, nothing else tells that somebody has gone. */
export function leave(said: Pick<Said, 'club' | 'peer' | 'learners'>) {
  const { club, peer, learners } = said;
  leaveQueue(club, peer);
  leaveRoom(said);
  clubUserOf(peer.learner).seenAt = new Date().toISOString();
  learners.saveSoon();
}
