import { useEffect, useEffectEvent } from 'react';
import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/** Part of a card's way after which the mouse has gone on to the next one. */
const NEXT_AFTER = 0.15;
/** Milliseconds from a turn of the wheel, or a key, to the movement that it makes. */
const MOVES_WITHIN = 500;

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
    // The wheel, an arrow key, and a focus that goes on to another card are pulls that let go at once:
    // as soon as the row moves, if it does. A press focuses too, but what moves then is the app's.
    let turned = -Infinity;
    let pressed = -Infinity;
    const press = ({ timeStamp }: Event) => {
      pressed = timeStamp;
    };
    const turn = ({ timeStamp, type }: Event) => {
      giveBack();
      if (type !== 'focusin' || timeStamp - pressed > MOVES_WITHIN) turned = timeStamp;
    };
    for (const name of ['pointerdown', 'pointerup']) {
      element.addEventListener(name, press, { signal, passive: true, capture: true });
    }
    for (const name of ['wheel', 'keydown', 'focusin']) {
      element.addEventListener(name, turn, { signal, passive: true });
    }
    const follow = ({ timeStamp }: Event) => {
      if (timeStamp - turned > MOVES_WITHIN) return;
      turned = -Infinity;
      tellTurn();
    };
    // Before the row's own listener, which asks whose movement it is.
    element.addEventListener('scroll', follow, { signal, passive: true, capture: true });
    return () => listening.abort();
  }, [row, step]);

  return { style: snapping };
}
