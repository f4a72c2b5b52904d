import type { SCREEN_NAME } from '#/constants/route-names';

import type { CompletionCertificate } from './certificate';

/** A newly earned certificate. The data comes from the popup that announces it on the communication road. */
export interface CertificatePopup {
  level?: string;
  level_badge?: string;
  title?: string;
  description?: string;
  /** Address of the certificate's picture, which leaves space for the name. */
  certificate?: string;
  user_name?: string;
}

declare module '#/services/navigation' {
  interface RouteParams {
    [SCREEN_NAME.CONGRATULATIONS_SCREEN]: { data?: CompletionCertificate };
    [SCREEN_NAME.ACTIVE_CERTIFICATE_SCREEN]: { data: CertificatePopup };
  }
}
