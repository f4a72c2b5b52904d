import { useEffect, useEffectEvent } from 'react';
import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/** Part of a card's way after which the mouse has gone on to the next one. */
const NEXT_AFTER = 0.15;

const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
export const snappingCard = { scrollSnapAlign: 'center' } as ViewStyle;
export const snappingPage = { ...snappingCard, scrollSnapStop: 'always' } as ViewStyle;
export const cardFromStart = (margin: number) =>
  ({ scrollSnapAlign: 'start', scrollMargin: margin }) as ViewStyle;
export const snappingList = (_step: number) => ({
  style: { scrollSnapType: 'y mandatory' } as ViewStyle,
});

/** Browsers snap after a finger. Under the mouse they would hold the row back: that is done here. */
export function useSnappingRow(row: Row, step: number, onTake?: (isHeld: boolean) => void) {
  useDraggedRow(row, (isHeld) => onTake?.(isHeld));
  const tellTurn = useEffectEvent(() => {
    onTake?.(true);
    onTake?.(false);
  });

  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const listening = new AbortController();
    const { signal } = listening;
    const setSnapping = (value: string) => element.style.setProperty('scroll-snap-type', value);

    let start = 0;
    // A row inside this one may be dragged as well.
    const isMine = ({ pointerType, target }: PointerEvent) =>
      pointerType === 'mouse' && target === element;
    const begin = (event: PointerEvent) => {
      if (!isMine(event)) return;
      start = Math.round(element.scrollLeft / step);
      setSnapping('none');
    };
    const settle = (event: PointerEvent) => {
      if (!isMine(event)) return;
      const way = element.scrollLeft / step - start;
      const cards = Math.max(Math.ceil(Math.abs(way) - NEXT_AFTER), 0);
      // Its `scrollTo` is the toolkit's.
      element.scroll({ left: (start + Math.sign(way) * cards) * step, behavior: 'smooth' });
    };
    // Given back at once, it would cut the way there short.
    const giveBack = () => setSnapping('x mandatory');

    element.addEventListener('gotpointercapture', begin, { signal });
    element.addEventListener('lostpointercapture', settle, { signal });
    element.addEventListener('touchstart', giveBack, { signal, passive: true });
    // A turn of the wheel is a pull that lets go at once. So is an arrow key, and a focus that moves on
    // to another card.
    for (const turn of ['wheel', 'keydown', 'focusin']) {
      element.addEventListener(turn, giveBack, { signal, passive: true });
      element.addEventListener(turn, () => tellTurn(), { signal, passive: true });
    }
    return () => listening.abort();
  }, [row, step]);

  return { style: snapping };
}
