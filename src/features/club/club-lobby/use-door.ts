import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME } from '#/constants/route-names';
import { useClub } from '#/features/club/club-base/club';
import { abandonRoom, enterRoom, type Entry } from '#/features/club/club-base/entering/enter-room';
import { ROLE } from '#/features/club/club-base/records';
import { trackingScreen } from '#/features/club/club-base/tracking';
import { trackedRoom } from '#/features/club/club-game/tracking';
import { navigate } from '#/services/navigation';

function open(entry: Entry) {
  if (entry.userInfo.role === ROLE.guest) {
    trackingScreen(trackedRoom({ info: entry.roomInfo, role: ROLE.guest }));
  }
  navigate(SCREEN_NAME.ROOM_GAME_SCREEN, entry);
}

/**
 * Takes the learner from the lobby into a room, one attempt at a time. Leaving the lobby ends the attempt.
 */
export function useDoor(onOver: () => void) {
  const { whenKnown, userInfoFromApp } = useClub();
  const [isEntering, setEntering] = useState(false);
  const attempt = useRef<() => void>(undefined);
  const isFocused = useIsFocused();

  function end() {
    attempt.current?.();
    attempt.current = undefined;
    setEntering(false);
  }

  const endNow = useEffectEvent(end);
  useEffect(() => {
    if (!isFocused) return undefined;
    // Closes the connection to a room, if one is still open. In the lobby, the learner is in no room.
    abandonRoom();
    return () => endNow();
  }, [isFocused]);

  const enter = (room: string) =>
    whenKnown((user) => {
      if (attempt.current) return;
      setEntering(true);
      const learner = { user, userInfoFromApp };
      attempt.current = enterRoom({ room }, learner, {
        onEntered(entry) {
          end();
          open(entry);
        },
        onStopped(why) {
          end();
          if (why === 'over') onOver();
          else showError();
        },
      });
    });

  return [enter, isEntering] as const;
}
