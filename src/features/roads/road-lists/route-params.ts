import type { SCREEN_NAME } from '#/constants/route-names';
import type { TransitionParams } from '#/features/course/learn-feed/route-params';
import type { Id } from '#/utils/id';

declare module '#/services/navigation' {
  interface RouteParams {
    /** The lesson that opens after the list, and the level whose words the list shows. */
    [SCREEN_NAME.LIST_WORD_SCREEN]: { data: TransitionParams & { level_id?: Id | null } };
  }
}
