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

/** How long the learner sees the result before being asked for anything, in milliseconds. */
const ASK_AFTER = 2000;

/**
 * The name under which both result screens ask for notifications. The screens take turns to ask, and these
 * two count as one.
 */
const ASKING = SCREEN_NAME.DUBBING_RESULT;

/**
 * Opens popups above a dub's result, one at a time: first the mission that the dub completes, then the
 * question for notifications, unless the learner has been asked for something else. While `isHeld` is true,
 * nothing on the screen may start. A past dub completes no mission.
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

  // Remembers the result's own screen from the start. While the result closes, another screen is already in
  // front.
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
