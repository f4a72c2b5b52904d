import { SCREEN_NAME } from '#/constants/route-names';
import { popTo } from '#/services/navigation';

/** Back to the sounds, which may lie beneath or not. */
export const toList = () => popTo(SCREEN_NAME.LIST_IPA_SCREEN);
