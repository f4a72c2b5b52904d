import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import type { View } from 'react-native';

import { takeTurn } from '#/components/windows/turns';
import { hadWindowWithin } from '#/components/windows/window-stack';
import { LEARN_TYPE } from '#/constants/server-codes';
import type { LevelInfo, LevelMission } from '#/features/account/way-in/levels';
import type { HighLightHandle } from '#/features/course/learn-feed/components/ModalHighLight';
import { measureOnScreen } from '#/platform/drawing/place-on-screen';
import { useSelector } from '#/store/selectors';

import { isDrawn } from './missions';

/** How long the card's rows take to settle, in milliseconds. */
const AT_REST = 2100;

/** How long another window must have been closed before the review is pointed out, in milliseconds. */
const BETWEEN_WINDOWS = 60_000;

/**
 * Points out the road's first review of words once, with an overlay that leads to an explanation. If another
 * window was open within the last minute, the overlay waits until the learner next comes back to the road.
 * `reviewIndex` is -1 if there is nothing to point out.
 */
export function useFirstReview(
  { level_view_id }: LevelInfo,
  missions: LevelMission[],
  modalHighLightRef: RefObject<HighLightHandle | null>,
) {
  const reviewRef = useRef<View>(null);
  const isPointedOut = useRef(false);
  const isFocused = useIsFocused();
  const isNew = useSelector(({ user }) => user.isFirstShowPractice);

  const checkShowPractice = (mission: LevelMission) =>
    isNew &&
    level_view_id === 'LEVEL 2' &&
    mission.type_learn_symbol === LEARN_TYPE.ON_TU &&
    !mission.is_done_mission &&
    isDrawn(mission);
  const reviewIndex = missions.findIndex(checkShowPractice);

  const pointOut = useEffectEvent(() =>
    measureOnScreen(reviewRef.current, ({ px: fx, py: fy }) => {
      const review = missions[reviewIndex];
      if (!review) return;
      takeTurn(
        () => {
          isPointedOut.current = true;
          modalHighLightRef.current?.handleUpdateItem(review, { fx, fy });
        },
        () => !isPointedOut.current && !hadWindowWithin(BETWEEN_WINDOWS),
      );
    }),
  );

  const isDue = isFocused && reviewIndex >= 0;
  useEffect(() => {
    if (!isDue) return undefined;
    const timer = setTimeout(() => pointOut(), AT_REST);
    return () => clearTimeout(timer);
  }, [isDue, missions]);

  return { reviewIndex, reviewRef };
}
