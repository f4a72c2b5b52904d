import type { Learner } from '../../../core/learner';
import { openLearners } from '../../../core/learners';
import { leave, mayHear, take } from './addresses';
import type { Club, Peer } from './club';
import { clubOf } from './clubs';

/** Opens a club with three learners, for tests. Their names are also their tokens. */
export function openClub() {
  const learners = openLearners();
  const add = (username: string) => learners.add({ token: username, profile: { username } });
  const [lan, minh, hoa] = [add('Lan'), add('Minh'), add('Hoa')];
  return { learners, club: clubOf({ learners, learner: lan }), lan, minh, hoa };
}

/** Connects a learner to the club without a network. */
export function openLine(club: Club, learner: Learner, room = 'DEFAULT') {
  const heard: [topic: string, body: object][] = [];
  const topics = new Set<string>();
  const peer: Peer = {
    learner,
    room,
    session: `session-${learner.id}`,
    headers: { host: 'server' },
    hears: (topic) => topics.has(topic),
    deliver: (topic, body) => topics.has(topic) && heard.push([topic, body]),
  };
  club.peers.add(peer);
  return {
    /** Subscribes to a topic. Returns whether the club allows it. */
    listen(topic: string) {
      if (mayHear(peer, topic)) topics.add(topic);
      return topics.has(topic);
    },
    stopListening: (topic: string) => topics.delete(topic),
    say: (destination: string, body = {}) => take({ club, peer, body }, destination),
    /** The messages received since the last call. */
    heard: () => heard.splice(0),
    leave: () => leave(club, peer),
  };
}
