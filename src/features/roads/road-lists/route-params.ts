import type { SCREEN_NAME } from '#/constants/route-names';
import type { TransitionParams } from '#/features/course/learn-feed/route-params';
import type { Id } from '#/utils/id';

declare module '#/services/navigation' {
  interface RouteParams {
    /** What opens after the list, and the level whose words it shows. */
    [SCREEN_NAME.LIST_WORD_SCREEN]: { data: TransitionParams & { level_id?: Id | null } };
  }
}
