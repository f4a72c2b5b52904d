import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native';

import type { LevelMission } from '#/features/account/way-in/levels';

import { bottomOf, stopAt, stopShowing, type Place } from './list-stops';
import { openingPlace } from './missions';

/** How long the learner sees the start of the list before it scrolls, in milliseconds. */
const OPENING = 1500;

/** Removes the hidden missions. They have a place in the list, too, but no height. */
const drawn = (places: Place[]) => places.filter(({ height }) => height > 0);

/**
 * Scrolls the list to the first mission that isn't done, unless the learner has scrolled it by then. If a
 * review is about to be pointed out, the list always scrolls to that.
 */
export function useMissionScroll(missions: LevelMission[], reviewIndex: number) {
  const list = useRef<ScrollView>(null);
  const places = useRef<Place[]>([]);
  const sizes = useRef({ offset: 0, height: 0 });
  const isMoved = useRef(false);
  const [isCutAbove, setCutAbove] = useState(false);
  const [isCutBelow, setCutBelow] = useState(false);
  const [minHeight, setMinHeight] = useState(0);

  const drawnFrom = (index: number) => drawn(places.current.slice(index, missions.length));

  const note = (size?: Partial<typeof sizes.current>) => {
    const { offset, height } = Object.assign(sizes.current, size);
    const rows = drawnFrom(0);
    const last = rows.at(-1);
    setCutAbove(offset > 0);
    setCutBelow(Math.ceil(offset + height) < Math.floor(bottomOf(last)));
    // Makes the content high enough that no mission is cut off at the top when the list is scrolled to its
    // end.
    setMinHeight(last ? stopShowing(last, rows, height) + height : 0);
  };

  const open = useEffectEvent(() => {
    const review = places.current[reviewIndex];
    const [next] = drawnFrom(openingPlace(missions));
    const moveTo = (y: number) => list.current?.scrollTo({ y, animated: true });
    if (review) moveTo(stopShowing(review, drawnFrom(0), sizes.current.height));
    else if (next && !isMoved.current) moveTo(stopAt(next));
  });

  useEffect(() => {
    isMoved.current = false;
    const timer = setTimeout(() => open(), OPENING);
    return () => clearTimeout(timer);
  }, [missions, reviewIndex]);

  return {
    listProps: {
      ref: list,
      scrollEventThrottle: 16,
      contentContainerStyle: { minHeight },
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        isMoved.current = true;
        note({ offset: nativeEvent.contentOffset.y });
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => note({ height: nativeEvent.layout.height }),
    },
    placeOf:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) => {
        places.current[index] = nativeEvent.layout;
        note();
      },
    /** Whether the list has more missions above or below the visible ones. */
    isCutAbove,
    isCutBelow,
  };
}
