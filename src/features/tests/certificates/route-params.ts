import type { SCREEN_NAME } from '#/constants/route-names';

import type { CompletionCertificate } from './certificate';

/** A certificate just earned, as the road's popup tells of it. */
export interface CertificatePopup {
  level?: string;
  level_badge?: string;
  title?: string;
  description?: string;
  /** The picture, without a name on it. */
  certificate?: string;
  user_name?: string;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CONGRATULATIONS_SCREEN]: { data?: CompletionCertificate };
    [SCREEN_NAME.ACTIVE_CERTIFICATE_SCREEN]: { data: CertificatePopup };
  }
}
