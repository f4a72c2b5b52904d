import { popupMotivationRef } from '#/components/overlay-refs';
import { handleShowPopupRegisterWithTitle } from '#/components/windows/popup-facade';
import { POPUP_TYPE } from '#/constants/server-codes';

import type { SpeakLimitReply } from './types';

/** Tells the learner that the day's spoken turns are used up, the way the server asks for it. */
export function showSpeakLimit(reply?: SpeakLimitReply | null) {
  const texts = reply?.data ?? undefined;
  if (reply?.popup_type === POPUP_TYPE.SIGN_UP) {
    handleShowPopupRegisterWithTitle(texts?.title, texts?.description);
  } else {
    popupMotivationRef.current?.onShow(texts);
  }
}
