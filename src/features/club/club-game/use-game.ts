import { useEffect, useState, useSyncExternalStore } from 'react';

import { useClub } from '#/features/club/club-base/club';
import type { Entry } from '#/features/club/club-base/entering/enter-room';
import { useDueEvent } from '#/hooks/due-event';

import { openGame } from './open-game';

/** The room that the learner has come into, and what moves it on. It ends with the screen. */
export function useGame(entry: Entry) {
  const { user, userInfoFromApp } = useClub();
  const [game] = useState(() =>
    // Whoever leads here has waited until the club knows the learner.
    openGame(entry, { user: user ?? { id: entry.userInfo.club_user_id }, userInfoFromApp }),
  );
  const room = useSyncExternalStore(game.watch, game.getRoom);
  useEffect(() => game.begin(), [game]);
  useDueEvent(room.due, game.tell);
  return { room, tell: game.tell, press: game.press };
}
