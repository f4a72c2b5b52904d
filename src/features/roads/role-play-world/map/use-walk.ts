import { useEffect, useRef } from 'react';
import {
  cancelAnimation,
  Easing,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';

import type { Cell, PlayerAction } from '../records';
import { follow, routeThrough } from './route';

/**
 * Moves a figure from cell to cell. `onTurn` is called with the figure's new direction and its previous one.
 * Undefined means that the figure stands still.
 */
export function useWalk(
  start: Cell,
  onTurn: (facing?: PlayerAction, before?: PlayerAction) => void,
) {
  const route = useSharedValue(routeThrough(start, []));
  const passed = useSharedValue(0);
  const place = useDerivedValue(() => follow(route.get(), passed.get()));
  const walks = useRef(0);

  useAnimatedReaction(
    () => place.get().facing,
    (facing, before) => {
      const last = before ?? undefined;
      if (facing !== last) scheduleOnRN(onTurn, facing, last);
    },
  );
  useEffect(() => () => cancelAnimation(passed), [passed]);

  /** Starts a walk. It replaces the current one, whose `onArrive` is then never called. */
  function walk(corners: readonly Cell[], onArrive: () => void) {
    walks.current += 1;
    const mine = walks.current;
    const arrive = () => {
      if (mine === walks.current) onArrive();
    };
    scheduleOnUI(() => {
      'worklet';
      const stops = routeThrough(place.get(), corners);
      const duration = stops[stops.length - 1]!.at;
      passed.set(0);
      route.set(stops);
      passed.set(
        withTiming(duration, { duration, easing: Easing.linear }, (isThere) => {
          if (isThere) scheduleOnRN(arrive);
        }),
      );
    });
  }

  return { place, walk };
}
