import type { MODAL_NAME } from '#/constants/route-names';

import type { NudgePopup } from './records';

declare module '#/services/navigation' {
  interface RouteParams {
    [MODAL_NAME.MODAL_REMINDER]: { data: NudgePopup };
  }
}
