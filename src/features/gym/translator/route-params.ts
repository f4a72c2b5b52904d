import type { SCREEN_NAME } from '#/constants/route-names';
import type { GymToolItem } from '#/features/gym/gym-tab/records';

declare module '#/services/navigation' {
  interface RouteParams {
    /** A campaign can open it without any. */
    [SCREEN_NAME.VIETNAM_ENGLISH_SCREEN]: { item?: GymToolItem } | undefined;
  }
}
