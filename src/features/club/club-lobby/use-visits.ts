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
 * What each coming to the lobby sets going. `onArrive` is told of those from outside the club, while
 * the way back from a room or a chat changes nothing.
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
    // It may give a promise, which would be taken for the effect's end.
    clubEnv.onShowPopupUpdate?.();
  }, []);
}
