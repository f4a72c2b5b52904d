import { SCREEN_NAME } from '#/constants/route-names';
import { navigate, openLearnHome } from '#/services/navigation';

import { useAbTestingTuVung } from './roads';

/** Leads from the screens that follow a lesson back to the road where the lesson was opened. */
export function useLearnHome() {
  const { isNewFollowTuVung } = useAbTestingTuVung();
  return () => {
    if (isNewFollowTuVung) navigate(SCREEN_NAME.HOME_WORD_SCREEN);
    else openLearnHome();
  };
}
