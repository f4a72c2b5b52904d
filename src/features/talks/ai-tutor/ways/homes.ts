import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigate } from '#/services/navigation';
import { reloadRoad } from '#/store/flags';
import { store } from '#/store/store';

/** Goes back to the tutor's home, without the animation that moves the topic's picture back to its card. */
export const openTutorHome = () =>
  navigate(SCREEN_NAME.HOME_AI_SCREEN, { isShowShareElementAnimated: false });

/** Goes back to the Learn tab, and reloads its road to show what the talk has changed. */
export function openRoadHome() {
  store.dispatch(reloadRoad());
  navigate(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });
}
