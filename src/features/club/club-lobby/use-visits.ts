import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { isInClub } from '#/constants/club-routes';
import type { RouteName } from '#/constants/route-names';
import { isMember, useClub } from '#/features/club/club-base/club';
import { CLUB_TRACKING, trackingScreen } from '#/features/club/club-base/tracking';
import { clubEnv } from '#/services/club-env';

import { resetPosition } from './requests';

/**
 * Enters the club each time the lobby comes to the front, and leaves it when the learner goes to another
 * part of the app. `onArrive` is called only if they come from outside the club, not from a room or a chat.
 */
export function useVisits(onArrive: () => void) {
  const { enter, leave, countUnread } = useClub();
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isFromOutside = useRef(true);

  const come = useEffectEvent(() => {
    countUnread();
    if (isMember()) dispatch(resetPosition({}));
    enter();
    if (!isFromOutside.current) return;
    isFromOutside.current = false;
    onArrive();
    trackingScreen(CLUB_TRACKING.CLUB_SCREEN);
  });

  const go = useEffectEvent(() => {
    const route = clubEnv.onGetCurrentScreen?.() as RouteName | undefined;
    if (!route || isInClub(route)) return;
    leave();
    isFromOutside.current = true;
  });

  useEffect(() => {
    if (!isFocused) return undefined;
    come();
    return () => go();
  }, [isFocused]);

  useEffect(() => {
    // The result isn't returned: if it is a promise, React would take it for the effect's cleanup.
    clubEnv.onShowPopupUpdate?.();
  }, []);
}
