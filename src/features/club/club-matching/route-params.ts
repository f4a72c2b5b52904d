import type { SCREEN_NAME } from '#/constants/route-names';
import type { Entry } from '#/features/club/club-base/entering/enter-room';
import type { ClubActivity } from '#/features/club/club-base/records';

declare module '#/services/navigation' {
  interface RouteParams {
    /** `room` is the activity for which the learner seeks a partner. */
    [SCREEN_NAME.FIND_FRIEND_SCREEN]: { room: ClubActivity };
    [SCREEN_NAME.CHOOSE_ACTION_SCREEN]: Entry;
  }
}
