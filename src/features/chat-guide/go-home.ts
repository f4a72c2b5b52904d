import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { setRoot } from '#/services/navigation';

/** Ends the chat for good, whatever lies beneath it. */
export const goHome = () => setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });
