import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { navigate, setRoot } from '#/services/navigation';

import { useAbTestingTuVung } from './roads';

/** The way from the screens that follow a lesson back to the road that it was opened from. */
export function useLearnHome() {
  const { isNewFollowTuVung } = useAbTestingTuVung();
  return () => {
    if (isNewFollowTuVung) navigate(SCREEN_NAME.HOME_WORD_SCREEN);
    else setRoot(STACK_NAME.BOTTOM_TAB, { screen: SCREEN_NAME.HOME_SCREEN });
  };
}
