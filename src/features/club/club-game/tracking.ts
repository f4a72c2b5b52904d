import { CLUB_TRACKING, trackPress } from '#/features/club/club-base/tracking';

import { isGuessing, isPlayer, type Room } from './room';

/**
 * The analytics name of the room's screen, which depends on the activity and on whether the learner plays.
 */
export function trackedRoom(room: Pick<Room, 'info' | 'role'>) {
  if (isPlayer(room.role)) return isGuessing(room) ? 'tab_club/doan_tu' : 'tab_club/tro_chuyen';
  return isGuessing(room)
    ? CLUB_TRACKING.CLUB_GUESS_WORD_WATCH
    : CLUB_TRACKING.CLUB_FREE_TALK_WATCH;
}

export const trackInRoom = (room: Pick<Room, 'info' | 'role'>, widget: string) =>
  trackPress(trackedRoom(room), widget);
