import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { GlobalAudio } from '#/media/global-audio';
import { MicPermissionAlert } from '#/media/microphone/MicPermissionAlert';
import { micPermissionReducer } from '#/media/microphone/slice';
import { micPermissionSaga } from '#/media/microphone/worker';
import { PopupMotivation } from '#/media/speech/PopupMotivation';
import { speechSaga } from '#/media/speech/worker';
import type { Feature } from '#/services/feature';
import { appSaga } from '#/store/app-requests/worker';
import { errorReportSaga } from '#/store/error-report';
import { flagSlices } from '#/store/flags';
import { worker } from '#/store/requests';

/** What belongs to the app itself and to no single feature. */
export const core: Feature = {
  slices: { ...flagSlices, micPermission: micPermissionReducer },
  worker: worker(appSaga, errorReportSaga, micPermissionSaga, speechSaga),
  overlays: [GlobalAudio, MicPermissionAlert, PopupMotivation],
  screens: {
    [SCREEN_NAME.WEBVIEW_SCREEN]: () => import('./screens/WebViewScreen'),
    [MODAL_NAME.MODAL_TOOLTIP]: () => import('./screens/ModalToolTip'),
  },
};
