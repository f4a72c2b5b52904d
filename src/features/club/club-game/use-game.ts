import { useEffect, useState, useSyncExternalStore } from 'react';

import { useClub } from '#/features/club/club-base/club';
import type { Entry } from '#/features/club/club-base/entering/enter-room';
import { useDueEvent } from '#/hooks/due-event';

import { openGame } from './open-game';

/**
 * Manages the learner's stay in a room until the screen unmounts. Returns the room's state, and the
 * functions that change it.
 */
export function useGame(entry: Entry) {
  const { user, userInfoFromApp } = useClub();
  const [game] = useState(() =>
    // The learner's club profile has normally loaded by now, because the screens that lead here wait for it.
    openGame(entry, { user: user ?? { id: entry.userInfo.club_user_id }, userInfoFromApp }),
  );
  const room = useSyncExternalStore(game.watch, game.getRoom);
  useEffect(() => game.begin(), [game]);
  useDueEvent(room.due, game.tell);
  return { room, tell: game.tell, press: game.press };
}
