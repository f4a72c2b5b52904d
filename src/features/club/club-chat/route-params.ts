import type { SCREEN_NAME } from '#/constants/route-names';

import type { ClubConversation } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CHAT_SCREEN]: { userInfo: ClubConversation };
  }
}
