import { useNavigationState } from '@react-navigation/native';

import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { TAB_NAMES } from '#/constants/tab-routes';

interface Routes {
  index?: number;
  routes: { name: string; state?: Routes }[];
}

/**
 * Returns the name of the screen below the current one. For the tab screen, returns the open tab instead.
 * But while the tutor's tab shows a talk's outline, returns the tutor's home screen, whichever tab is open.
 */
export function screenBelow({ routes }: Routes) {
  const below = routes.at(-2);
  const tabs = below?.state;
  if (!tabs) return below?.name;
  const tutor = tabs.routes.find(({ name }) => name === STACK_NAME.AI_LUMORA_STACK);
  return tutor?.state?.index === 1 ? SCREEN_NAME.HOME_AI_SCREEN : TAB_NAMES[tabs.index ?? 0];
}

/** Returns the name of the screen below the sign-up, for analytics. */
export const useTrackSignUpScreen = () => ({ previousScreen: useNavigationState(screenBelow) });
