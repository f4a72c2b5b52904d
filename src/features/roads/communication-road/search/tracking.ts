import { GESTURE } from '#/constants/tracking';
import { trackingData } from '#/services/tracking';

/** The search screen's name in analytics. */
export const SEARCH_SCREEN = 'search_screen';

/** Reports to analytics what the learner has searched for. */
export const trackWords = (search_keyword: string) =>
  trackingData({
    screen_name: SEARCH_SCREEN,
    gesture: GESTURE.TYPE,
    widget_type: 'search_box',
    widget_name: 'searching',
    search_keyword,
  });
