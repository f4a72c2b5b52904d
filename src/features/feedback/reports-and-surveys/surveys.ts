import type { UnknownAction } from '@reduxjs/toolkit';

import { smallToastRef } from '#/components/overlay-refs';
import { handleReportSuccess } from '#/components/windows/popup-facade';
import { savePopup } from '#/features/course/learn-feed/save-popup';
import { guestDevice } from '#/services/device-facts';
import { api } from '#/services/http/client';

import { updateShowReportFirstLearn, updateShowReportFirstLearnSpeak } from './store/slice';

/** Identifies a survey. */
export interface Survey {
  screenName?: string;
  feature?: string;
  /** The server's name for the survey about a personalised conversation. */
  popupName?: string;
}

const AI_TALK_SCREEN = 'AI_TALKING_SCREEN';
const SALES_TALK = 'sale_produce';
const PERSONALISED_TALK = 'quibo_ca_nhan_hoa';
const DROPPED_STUDY = 'learn_feed_communicate_drop';

const OTHER_REASON = 'Lý do khác';
const MORE_TO_SAY = 'Mình có góp ý thêm';
const FREE_TEXT_OPTIONS = [OTHER_REASON, MORE_TO_SAY, 'Tôi có góp ý thêm'];

export const asksForFreeText = (chosen: string[]) =>
  chosen.some((option) => FREE_TEXT_OPTIONS.includes(option));

export function titleOf({ feature, screenName }: Survey, chosen: string[]) {
  if (feature === SALES_TALK) {
    return chosen.includes(MORE_TO_SAY)
      ? 'Chia sẻ góp ý hoặc gợi ý của bạn để chúng mình cải thiện hơn nha'
      : 'Bạn thấy "Chatbot hỏi đáp tư vấn" thế nào?';
  }
  if (screenName === AI_TALK_SCREEN || feature === PERSONALISED_TALK) {
    return 'Trước khi rời khỏi đây, bạn vui lòng giúp mình để lại cảm nhận nha.';
  }
  return chosen.includes(OTHER_REASON)
    ? 'Bạn có thể nêu rõ lý do cho chúng mình không?'
    : 'Có thể cho chúng mình biết vì sao bạn muốn dừng học không?';
}

/** Tells the server that the learner has answered the survey of an AI feature. */
const saveAction = (action_type: string) =>
  api.post('ai_conversation/save_action', { action_type, ...guestDevice() });

/** Notes that the learner has answered the survey. A failure does little harm: they are only asked again. */
export async function markAnswered(survey: Survey, dispatch: (action: UnknownAction) => void) {
  const { feature = '', screenName, popupName } = survey;
  if (feature === DROPPED_STUDY) {
    dispatch(updateShowReportFirstLearnSpeak({ data: { isShowReportFirstLearnSpeak: false } }));
    await savePopup('DROP_SURVEY');
  } else if (screenName === AI_TALK_SCREEN) {
    await saveAction(feature);
  } else if (feature !== PERSONALISED_TALK) {
    dispatch(updateShowReportFirstLearn({ data: { isShowReportFirstLearn: false } }));
  } else if (popupName) {
    await saveAction(popupName);
  }
}

export function thankFor({ feature, screenName }: Survey) {
  if (feature === SALES_TALK || screenName === AI_TALK_SCREEN) {
    smallToastRef.current?.handleShow('Cảm ơn bạn đã phản hồi!');
  } else handleReportSuccess();
}
