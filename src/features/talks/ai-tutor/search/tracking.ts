import { GESTURE } from '#/constants/tracking';
import { trackingData } from '#/services/tracking';

/** The search screen's name in analytics. */
export const SEARCH_SCREEN = 'quibo_gpt/search_screen';

/** Reports that the learner has tapped the search field to type. */
export const trackTyping = () =>
  trackingData({
    screen_name: SEARCH_SCREEN,
    gesture: GESTURE.TYPE,
    widget_type: 'search_box',
    widget_name: 'searching',
  });

export const trackNoResult = () =>
  trackingData({
    screen_name: SEARCH_SCREEN,
    gesture: 'view',
    widget_type: 'screen',
    widget_name: 'no_result',
  });
