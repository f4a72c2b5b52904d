/*
 * Registers the onboarding state, its saga and two screens. The screens are given as functions
 * around `import()`, so their modules load only when asked for.
 */
import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import { onboardingReducer } from './store/slice';
import { onboardingSaga } from './store/worker';

export const onboarding: Feature = {
  slices: { onboarding: onboardingReducer },
  worker: onboardingSaga,
  screens: {
    [SCREEN_NAME.START_SCREEN]: () => import('./screens/NewStartScreen'),
    [SCREEN_NAME.CIRCULAR_PROGRESS_SCREEN]: () => import('./path/CircularProgressScreen'),
  },
};
