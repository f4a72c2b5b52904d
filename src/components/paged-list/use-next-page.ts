import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Pages } from './use-pages';

/** The next page is requested this far before the end, as a share of the visible part's length. */
const LENGTHS_AHEAD = 0.5;

/**
 * Props for a scroll view that ends with the items of `pages`. With them, the next page loads when the
 * learner scrolls near the end.
 */
export function useNextPage(pages: Pages<unknown>, isSideways = false) {
  const { next, items } = pages;
  const place = useRef({ offset: 0, length: 0, content: 0 });
  // The number of items at the last measurement, or undefined if the learner wasn't near the end. Once a new
  // page has arrived, the number no longer matches, so no further page loads until the new items have been
  // measured.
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
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      note({ offset: nativeEvent.contentOffset[isSideways ? 'x' : 'y'] }),
    onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
      note({ length: nativeEvent.layout[isSideways ? 'width' : 'height'] }),
    onContentSizeChange: (width: number, height: number) =>
      note({ content: isSideways ? width : height }),
  };
}
