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

/** Milliseconds in which the learner sees the result before being asked for anything. */
const ASK_AFTER = 2000;

/** Both results share one turn. */
const ASKING = SCREEN_NAME.DUBBING_RESULT;

/**
 * What comes over a dub's result, one thing at a time: the mission that it completes, then the question
 * for notifications, unless the learner has been asked for something else. While `isHeld`, nothing on the
 * screen may begin. A dub from before completes no mission.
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

  // Of the result itself: while it is closing, another screen is in front already.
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
    /** Another question has come up: it stays the only one. */
    noteQuestion() {
      hasAsked.current = true;
    },
  };
}
