import { useNavigationState } from '@react-navigation/native';

import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { TAB_NAMES } from '#/constants/tab-routes';

interface Routes {
  index?: number;
  routes: { name: string; state?: Routes }[];
}

/** What a screen lies on: a screen by its name, the tab screen by the tab that shows. */
export function screenBelow({ routes }: Routes) {
  const below = routes.at(-2);
  const tabs = below?.state;
  if (!tabs) return below?.name;
  const tutor = tabs.routes.find(({ name }) => name === STACK_NAME.AI_LUMORA_STACK);
  return tutor?.state?.index === 1 ? SCREEN_NAME.HOME_AI_SCREEN : TAB_NAMES[tabs.index ?? 0];
}

/** The screen below the sign-up, as analytics name it. */
export const useTrackSignUpScreen = () => ({ previousScreen: useNavigationState(screenBelow) });
