import { CLUB_ACTIVITY, type ClubActivity } from '../../../../src/features/club/club-base/records';
import { activityNamed } from '../club-base/activities';
import type { Club, Destinations, Peer } from '../club-base/club';
import { memberIds } from '../club-base/members';
import { isSeated, openRoom } from '../club-game/rooms';

export interface Waiting {
  peer: Peer;
  activity: ClubActivity;
  timer: NodeJS.Timeout;
}

/**
 * How long a learner searches until they get a partner played by the server, or until the search fails. Both
 * in milliseconds.
 */
const MEMBER_COMES_AFTER = 5_000;
const GIVEN_UP_AFTER = 10_000;

export function leaveQueue(club: Club, peer: Peer) {
  for (const waiting of club.queue) if (waiting.peer === peer) clearTimeout(waiting.timer);
  club.queue = club.queue.filter((waiting) => waiting.peer !== peer);
}

const answer = (peer: Peer, body: { room: string | null }) =>
  peer.deliver(`${peer.session}/matching`, body);

/**
 * Opens a room for the learners, and for a member played by the server if one is given, and sends the
 * learners there.
 */
function pair(club: Club, peers: Peer[], member: number[] = []) {
  const room = openRoom(club, [...peers.map(({ learner }) => learner.id), ...member]);
  for (const peer of peers) {
    leaveQueue(club, peer);
    club.disappointed.delete(peer.learner.id);
    answer(peer, { room });
  }
}

function disappoint(club: Club, peer: Peer) {
  leaveQueue(club, peer);
  club.disappointed.add(peer.learner.id);
  answer(peer, { room: null });
}

export const queue: Destinations = {
  '/v2/matching/:activity': ({ club, peer, params }) => {
    const activity = activityNamed(params.activity)?.activity;
    if (!activity || peer.room !== activity) return;
    leaveQueue(club, peer);
    const { id } = peer.learner;
    const found = club.queue.find(
      (waiting) => waiting.activity === activity && waiting.peer.learner.id !== id,
    );
    if (found) {
      pair(club, [found.peer, peer]);
      return;
    }
    // If no other learner wants to talk, the first search fails, so that developers can see this case, too.
    // The next search finds a member.
    const isInVain = activity === CLUB_ACTIVITY.MINI_TALK && !club.disappointed.has(id);
    const timer = setTimeout(
      () => {
        const member = memberIds.find((each) => !isSeated(club, each));
        if (isInVain || !member) disappoint(club, peer);
        else pair(club, [peer], [member]);
      },
      isInVain ? GIVEN_UP_AFTER : MEMBER_COMES_AFTER,
    );
    club.queue.push({ peer, activity, timer });
  },
};
