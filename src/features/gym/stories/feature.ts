import { SCREEN_NAME } from '#/constants/route-names';
import type { Feature } from '#/services/feature';

import './route-params';

/** Short stories to read. The learner can tap a word to translate it. */
export const stories: Feature = {
  screens: {
    [SCREEN_NAME.STORY_SCREEN]: () => import('./StoryScreen'),
    [SCREEN_NAME.STORY_DETAIL_SCREEN]: () => import('./StoryDetailScreen'),
  },
};
