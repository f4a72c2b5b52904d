import { MODAL_NAME, SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { GlobalAudio } from '#/media/global-audio';
import { micPermissionReducer } from '#/media/microphone/slice';
import type { Feature } from '#/services/feature';
import { flagSlices } from '#/store/flags';

/** What belongs to the app itself and to no single feature. */
export const core: Feature = {
  slices: { ...flagSlices, micPermission: micPermissionReducer },
  overlays: [GlobalAudio],
  popups: () => import('./overlays/Popups'),
  screens: {
    [STACK_NAME.BOTTOM_TAB]: () => import('./navigation/BottomTab'),
    [SCREEN_NAME.LEARN_CLUB_SCREEN]: () => import('./navigation/ClubStack'),
    [SCREEN_NAME.WEBVIEW_SCREEN]: () => import('./screens/WebViewScreen'),
    [MODAL_NAME.MODAL_TOOLTIP]: () => import('./screens/ModalToolTip'),
  },
};
