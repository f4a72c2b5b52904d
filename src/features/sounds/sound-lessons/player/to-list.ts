import { SCREEN_NAME } from '#/constants/route-names';
import { popTo } from '#/services/navigation';

/** Goes back to the list of sounds. If the list isn't open yet, it replaces the current screen. */
export const toList = () => popTo(SCREEN_NAME.LIST_IPA_SCREEN);
