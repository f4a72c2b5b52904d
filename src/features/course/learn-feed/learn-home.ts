import { SCREEN_NAME } from '#/constants/route-names';
import { navigate, openLearnHome } from '#/services/navigation';

import { useAbTestingTuVung } from './roads';

/** The way from the screens that follow a lesson back to the road that it was opened from. */
export function useLearnHome() {
  const { isNewFollowTuVung } = useAbTestingTuVung();
  return () => {
    if (isNewFollowTuVung) navigate(SCREEN_NAME.HOME_WORD_SCREEN);
    else openLearnHome();
  };
}
