import { popupLookRef } from '#/components/overlay-refs';
import { STATUS_LEARN } from '#/constants/server-codes';
import { mayLearn } from '#/features/course/learn-feed/access';
import { openLesson } from '#/features/course/learn-feed/open-lesson';
import { updateShowToolTipMission } from '#/features/course/missions/store/actions';
import { updateLearnWithModal } from '#/features/course/retention/store/actions';
import { requestRemindFriend } from '#/features/league/weekly-league/requests';
import { store } from '#/store/store';

import type { NudgePopup } from './records';

/** Opens the lesson that the popup suggested. Call this after the popup has closed. */
export function startNudgedLesson(popup: NudgePopup) {
  const { lesson = {} } = popup.data ?? {};
  store.dispatch(requestRemindFriend({ data: { action: 'OPEN_LESSON' } }));
  store.dispatch(updateShowToolTipMission({ data: { showToolTipMission: true } }));
  if (!mayLearn(popup)) return;
  if (popup.status === STATUS_LEARN.LOCK) {
    popupLookRef.current?.onShow(popup);
    return;
  }
  store.dispatch(updateLearnWithModal({ data: { isLearnWithModal: true } }));
  openLesson(lesson, { how: 'push' });
}
