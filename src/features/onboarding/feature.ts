import type { Feature } from '#/services/feature';

import { onboardingReducer } from './store/slice';
import { onboardingSaga } from './store/worker';

export const onboarding: Feature = {
  slices: { onboarding: onboardingReducer },
  worker: onboardingSaga,
};
