import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Pages } from './use-pages';

/** The next page is asked for this far before the end, in lengths of what is in sight. */
const LENGTHS_AHEAD = 0.5;

/**
 * Props for a scroll view at whose end the items of `pages` stand: it has the next page loaded when
 * the learner comes near.
 */
export function useNextPage(pages: Pages<unknown>, isSideways = false) {
  const { next, items } = pages;
  const place = useRef({ offset: 0, length: 0, content: 0 });
  // With the number of items: those of a page that has just come have no room in `place` yet.
  const [countAtEnd, setCountAtEnd] = useState<number>();
  const isNearEnd = countAtEnd === items.length;

  function note(change: Partial<(typeof place)['current']>) {
    Object.assign(place.current, change);
    const { offset, length, content } = place.current;
    const isNear = length > 0 && content - offset <= length * (1 + LENGTHS_AHEAD);
    setCountAtEnd(isNear ? items.length : undefined);
  }

  const loadNext = useEffectEvent(pages.loadNext);
  useEffect(() => {
    if (isNearEnd && next === 'due') loadNext();
  }, [isNearEnd, next]);

  return {
    scrollEventThrottle: 100,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      note({ offset: nativeEvent.contentOffset[isSideways ? 'x' : 'y'] }),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      note({ length: nativeEvent.layout[isSideways ? 'width' : 'height'] }),
    onContentSizeChange: (width: number, height: number) =>
      note({ content: isSideways ? width : height }),
  };
}
