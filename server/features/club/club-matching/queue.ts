import type { ClubActivity } from '../../../../src/features/club/club-base/records';
import type { Club, Destinations, Peer } from '../club-base/club';
import { memberIds } from '../club-base/people';
import { ACTIVITIES, openRoom } from '../club-lobby/rooms';

export interface Waiting {
  peer: Peer;
  activity: ClubActivity;
  timer: NodeJS.Timeout;
}

/** Milliseconds until a member turns up, or until nobody has. */
const MEMBER_COMES_AFTER = 5_000;
const GIVEN_UP_AFTER = 10_000;

/** Sits in no room, and is free to play. */
const partner = memberIds.at(-1)!;

const answer = (peer: Peer, body: object) =>
  peer.deliver(`/ovtopic-stream/${peer.session}/matching`, body);

export function leaveQueue(club: Club, peer: Peer) {
  for (const waiting of club.queue) if (waiting.peer === peer) clearTimeout(waiting.timer);
  club.queue = club.queue.filter((waiting) => waiting.peer !== peer);
}

function pair(club: Club, activity: ClubActivity, peers: Peer[], others: number[] = []) {
  const ids = [...peers.map(({ learner }) => learner.id), ...others];
  const { name: room } = openRoom(club, activity, ids);
  for (const peer of peers) {
    leaveQueue(club, peer);
    club.disappointed.delete(peer.learner.id);
    answer(peer, { room });
  }
}

export const queue: Destinations = {
  '/v2/matching/:activity': ({ club, peer, params }) => {
    const activity = params.activity as ClubActivity;
    if (!(activity in ACTIVITIES) || peer.room !== activity) return;
    leaveQueue(club, peer);
    const { id } = peer.learner;
    const found = club.queue.find(
      (waiting) => waiting.activity === activity && waiting.peer.learner.id !== id,
    );
    if (found) {
      pair(club, activity, [found.peer, peer]);
      return;
    }
    // For talks nobody turns up at first, so that this can be seen as well.
    const isInVain = activity === 'mini_talk' && !club.disappointed.has(id);
    const timer = setTimeout(
      () => {
        if (!isInVain) return pair(club, activity, [peer], [partner]);
        club.disappointed.add(id);
        leaveQueue(club, peer);
        answer(peer, { room: null });
      },
      isInVain ? GIVEN_UP_AFTER : MEMBER_COMES_AFTER,
    );
    club.queue.push({ peer, activity, timer });
  },
};
