import { useRef, useState } from 'react';

import { Images } from '#/assets/images';
import {
  GlobalCustomPopup,
  type CustomPopupData,
  type CustomPopupHandle,
} from '#/components/windows/GlobalCustomPopup';
import { handleShowPopupRegister } from '#/components/windows/popup-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useLeaveOnce } from '#/hooks/leave-once';
import { GlobalVariable } from '#/services/global-variable';
import { navigate, replace } from '#/services/navigation';

import type { AITalkingParams, SituationLock, SituationOutline } from '../situations';
import { joinProgram } from './requests';

type ServerTexts = Pick<SituationOutline, 'popup_title' | 'popup_description'>;

const UPCOMING = '🌟 Sắp ra mắt 🌟';
const doNothing = () => {};
const understood = { title: 'Đã hiểu', callBack: doNothing };

/**
 * Returns the popup that says why the talk can't begin yet, or nothing for a `lock` that this version of the
 * app doesn't know.
 */
function noticeOf(
  lock: SituationLock,
  texts: ServerTexts,
  join: () => void,
): CustomPopupData | undefined {
  switch (lock) {
    case 'JOIN':
      return {
        title: UPCOMING,
        description:
          'Đăng ký đặt trước tính năng này\n để nhận ưu đãi giới hạn và mở khóa vô vàn tình huống thú vị!',
        btnAgree: { title: 'Đăng ký ngay', callBack: join },
        btnDisagree: { title: 'Để sau', callBack: doNothing },
      };
    case 'JOIN_SUCCESS':
      return {
        title: UPCOMING,
        description: 'Tính năng này chúng mình sắp ra mắt, bạn chờ đón nha 😊😊😊.',
        btnAgree: understood,
      };
    case 'SYSTEM_DOWNTIME':
      return {
        sourceImage: Images.popup_face_1,
        title: texts.popup_title || 'Hệ thống quá tải rồi',
        description: texts.popup_description || 'Bạn vui lòng quay lại sau vài phút nha.',
        btnAgree: understood,
      };
    default:
      return undefined;
  }
}

interface Options {
  lock?: SituationLock | null;
  texts?: ServerTexts;
  /** Called when the learner has registered for a situation that is still to come. */
  onJoined: () => void;
  /** Returns the parameters of the talk's screen. Only called when the talk can begin. */
  getTalk: () => AITalkingParams;
  /** Whether the talk replaces the current screen instead of opening above it. */
  isReplacing?: boolean;
}

/**
 * Returns a function that opens the talk, and a popup that the screen must render. If the talk can't begin
 * yet, the popup says why.
 */
export function useStartTalk({ lock, texts = {}, onJoined, getTalk, isReplacing }: Options) {
  const popup = useRef<CustomPopupHandle>(null);
  const [notice, setNotice] = useState<CustomPopupData>({});
  const openTalk = useLeaveOnce(() =>
    (isReplacing ? replace : navigate)(SCREEN_NAME.AI_TALKING_SCREEN, getTalk()),
  );

  function join() {
    // Nothing depends on the reply, so a failure is ignored.
    joinProgram().catch(doNothing);
    onJoined();
  }

  function startTalk() {
    if (!GlobalVariable.accessToken) return handleShowPopupRegister();
    if (!lock) return openTalk();
    const reason = noticeOf(lock, texts, join);
    if (!reason) return;
    setNotice(reason);
    popup.current?.handleShow();
  }

  return [startTalk, <GlobalCustomPopup key="notice" ref={popup} data={notice} />] as const;
}
