import { SCREEN_NAME } from '#/constants/route-names';
import { navigate, openLearnHome } from '#/services/navigation';

import { useAbTestingTuVung } from './roads';

/**
 * Returns a function that leads home after a lesson or test. Home is the Learn tab or, in an experiment, the
 * vocabulary road if it is open outside that tab.
 */
export function useLearnHome() {
  const { isNewFollowTuVung } = useAbTestingTuVung();
  return () => {
    if (isNewFollowTuVung) navigate(SCREEN_NAME.HOME_WORD_SCREEN);
    else openLearnHome();
  };
}
