import type { SCREEN_NAME } from '#/constants/route-names';
import type { GymToolItem } from '#/features/gym/gym-tab/records';

declare module '#/services/navigation' {
  interface RouteParams {
    /** `item` may be missing, because a campaign can open the screen without parameters. */
    [SCREEN_NAME.VIETNAM_ENGLISH_SCREEN]: { item?: GymToolItem } | undefined;
  }
}
