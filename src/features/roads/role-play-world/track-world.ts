import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import { trackingData } from '#/services/tracking';
import type { Id } from '#/utils/id';

/** Tracks that the learner has begun or ended a quest, or has left the world with a card's button. */
export const trackWorld = (
  widget_name: 'start_quest' | 'end_quest' | 'end_lesson',
  entry_area_id?: Id,
) =>
  trackingData({
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name,
    screen_name: SCREEN_TRACKING.HOME_AI,
    entry_area_id,
  });
