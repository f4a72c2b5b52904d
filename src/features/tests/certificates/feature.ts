import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

export const certificates: Feature = {
  screens: {
    [SCREEN_NAME.CONGRATULATIONS_SCREEN]: () => import('./screens/CongratulationsScreen'),
    [SCREEN_NAME.LIST_TESTING_CERTIFICATE_SCREEN]: () =>
      import('./test-list/ListTestingCertificateScreen'),
    [SCREEN_NAME.YOUR_CERTIFICATE_SCREEN]: () => import('./levels/YourCertificateScreen'),
    [SCREEN_NAME.ACTIVE_CERTIFICATE_SCREEN]: () => import('./earned/ActiveCertificateScreen'),
  },
};
