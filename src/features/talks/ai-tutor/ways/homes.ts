import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { store } from '#/store/store';

/** Back to the tutor's home. The topic's picture stays where it is. */
export const openTutorHome = () =>
  navigate(SCREEN_NAME.HOME_AI_SCREEN, { isShowShareElementAnimated: false });

/** Back to the Learn tab, whose road shows what the talk has changed. */
export function openRoadHome() {
  store.dispatch(reloadRoad());
  navigate(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });
}
