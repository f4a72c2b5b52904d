import { SCREEN_TRACKING } from '#/constants/tracked-screens';
import { GESTURE, WIDGET } from '#/constants/tracking';
import type { VoiceChat } from '#/features/talks/voice-chat/types';
import { trackingData } from '#/services/tracking';
import type { Id } from '#/utils/id';

/** Reports that the learner has pressed a button in the talk on this topic. */
export const trackTalk = (widget_name: string, topicId?: Id | null) =>
  trackingData({
    screen_name: SCREEN_TRACKING.LESSON_AI,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name,
    entry_area_id: topicId ?? undefined,
  });

/** Reports that the talk has ended. `isActive` is true if the learner has stopped it. */
export const trackEnding = (isActive: boolean, topicId?: Id | null) =>
  trackTalk(isActive ? 'ket_thuc' : 'hoan_thanh', topicId);

export function pressHint(chat: VoiceChat, topicId?: Id | null) {
  trackTalk('goi_y', topicId);
  chat.toggleHint();
}
