import type { SCREEN_NAME } from '#/constants/route-names';

import type { CompletionCertificate } from './certificate';

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CONGRATULATIONS_SCREEN]: { data?: CompletionCertificate };
  }
}
