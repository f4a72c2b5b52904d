import type { Feature } from '#/services/feature';

import { learningChoiceReducer } from './slice';

export const learningPlans: Feature = { slices: { learningChoice: learningChoiceReducer } };
