import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { popupCompleteMissionRef } from '#/components/overlay-refs';
import { takeTurn } from '#/components/windows/turns';
import { useIsCovered } from '#/components/windows/window-stack';
import { SCREEN_NAME } from '#/constants/route-names';
import {
  askForNotifications,
  mayAskForNotifications,
} from '#/features/account/notifications/turns';
import { markFront } from '#/services/in-front';
import { useSelector } from '#/store/selectors';

/** How long the learner sees the result before being asked to allow notifications, in milliseconds. */
const ASK_AFTER = 2000;

/**
 * Screens take turns to ask for notifications. Both result screens ask under this name, so that they count
 * as one screen.
 */
const ASKING = SCREEN_NAME.DUBBING_RESULT;

/**
 * Opens popups above a dub's result, one at a time. The first one is about the mission that the dub
 * completes. A past dub completes none. The second one asks the learner to allow notifications. It is left
 * out if they have already been asked to rate the app.
 *
 * While `isHeld` is true, something covers the result or is about to, so nothing on the screen should start.
 */
export function useDubNews(isPast = false) {
  const isMissionDone = useSelector(
    ({ externalMissionLearnfeed }) =>
      !isPast && externalMissionLearnfeed.isExternalMissionVoiceoverLearnfeed,
  );
  const isHeld = useIsCovered() || isMissionDone;

  useEffect(() => {
    if (!isMissionDone) return undefined;
    const mission = { missionName: 'Lồng tiếng', typeName: 'LONG_TIENG' };
    return takeTurn(() => popupCompleteMissionRef.current?.onShow(mission));
  }, [isMissionDone]);

  // Remembers the result's screen as soon as it opens, because another screen may be in front by the time
  // the question is due.
  const [isStillHere] = useState(markFront);
  const hasAsked = useRef(false);
  const ask = useEffectEvent(async () => {
    if (hasAsked.current || !(await mayAskForNotifications(ASKING))) return;
    const askThem = () => {
      hasAsked.current = true;
      askForNotifications(
        ASKING,
        'Lo lắng vì bỏ lỡ những video lồng tiếng mới nhất?',
        'Chúng mình sẽ gửi thông báo khi video từ những bộ phim hot nhất được cập nhật',
      );
    };
    takeTurn(askThem, () => !hasAsked.current && isStillHere());
  });
  useEffect(() => {
    if (isHeld) return undefined;
    const timer = setTimeout(() => void ask(), ASK_AFTER);
    return () => clearTimeout(timer);
  }, [isHeld]);

  return {
    isHeld,
    wasAsked: () => hasAsked.current,
    /** Call this when another question has been shown. The learner is then not asked for notifications. */
    noteQuestion() {
      hasAsked.current = true;
    },
  };
}
