import { popupMotivationRef } from '#/components/overlay-refs';
import { handleShowPopupRegisterWithTitle } from '#/components/windows/popup-facade';
import { POPUP_TYPE } from '#/constants/server-codes';

import type { SpeakLimitReply } from './types';

/** Tells the learner that today's speech checks are used up, in the popup that the server asks for. */
export function showSpeakLimit(reply?: SpeakLimitReply | null) {
  const texts = reply?.data ?? undefined;
  if (reply?.popup_type === POPUP_TYPE.SIGN_UP) {
    handleShowPopupRegisterWithTitle(texts?.title, texts?.description);
  } else {
    popupMotivationRef.current?.onShow(texts);
  }
}
