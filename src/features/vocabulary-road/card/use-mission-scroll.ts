import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type {
  LayoutChangeEvent,
  LayoutRectangle,
  NativeScrollEvent,
  NativeSyntheticEvent,
  ScrollView,
} from 'react-native';

import type { LevelMission } from '#/features/learn-feed/store/road';
import { ratioH, ratioW } from '#/theme/scale';

import { openingPlace } from './missions';

/** Milliseconds in which the learner sees the list's beginning, before it moves to its place. */
const OPENING = 1500;

/** Between two missions. */
export const ROW_GAP = 1 + 2 * ratioH(8);
/** Free space after the last mission. */
export const LIST_END = ratioW(32);

/**
 * Moves the list to the first mission that isn't done, unless the learner has moved it meanwhile. A
 * review that is about to be pointed out has to be in sight.
 */
export function useMissionScroll(missions: LevelMission[], reviewIndex: number) {
  const list = useRef<ScrollView>(null);
  const places = useRef<LayoutRectangle[]>([]);
  const sizes = useRef({ offset: 0, height: 0, content: 0 });
  const isMoved = useRef(false);
  const [isCutAbove, setCutAbove] = useState(false);
  const [isCutBelow, setCutBelow] = useState(false);

  const note = (size: Partial<typeof sizes.current>) => {
    const { offset, height, content } = Object.assign(sizes.current, size);
    setCutAbove(offset > 0);
    setCutBelow(offset + height < content - LIST_END);
  };

  const open = useEffectEvent(() => {
    const review = places.current[reviewIndex];
    if (isMoved.current && !review) return;
    const next = places.current[openingPlace(missions)];
    const y = review ? review.y + review.height - sizes.current.height : (next?.y ?? 0) - ROW_GAP;
    list.current?.scrollTo({ y: Math.max(y, 0), animated: true });
  });

  useEffect(() => {
    isMoved.current = false;
    const timer = setTimeout(() => open(), OPENING);
    return () => clearTimeout(timer);
  }, [missions, reviewIndex]);

  return {
    listProps: {
      ref: list,
      scrollEventThrottle: 100,
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
        isMoved.current = true;
        note({ offset: nativeEvent.contentOffset.y });
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => note({ height: nativeEvent.layout.height }),
      onContentSizeChange: (_width: number, content: number) => note({ content }),
    },
    placeOf:
      (index: number) =>
      ({ nativeEvent }: LayoutChangeEvent) =>
        void (places.current[index] = nativeEvent.layout),
    /** Missions lie beyond the edge. */
    isCutAbove,
    isCutBelow,
  };
}
