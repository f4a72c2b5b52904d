import { MODAL_NAME, SCREEN_NAME } from '#/constants/route-names';
import { GlobalAudio } from '#/media/global-audio';
import { MicPermissionAlert } from '#/media/microphone/MicPermissionAlert';
import { micPermissionReducer } from '#/media/microphone/slice';
import { PopupMotivation } from '#/media/speech/PopupMotivation';
import type { Feature } from '#/services/feature';
import { flagSlices } from '#/store/flags';

/** What belongs to the app itself and to no single feature. */
export const core: Feature = {
  slices: { ...flagSlices, micPermission: micPermissionReducer },
  overlays: [GlobalAudio, MicPermissionAlert, PopupMotivation],
  screens: {
    [SCREEN_NAME.WEBVIEW_SCREEN]: () => import('./screens/WebViewScreen'),
    [MODAL_NAME.MODAL_TOOLTIP]: () => import('./screens/ModalToolTip'),
  },
};
