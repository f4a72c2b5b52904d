import { useEffect, useEffectEvent } from 'react';
import type { ViewStyle } from 'react-native';

import { useDraggedRow, type Row } from './mouse-drag';

/** How far the mouse has to drag a card to move on to the next one. 1 is all the way. */
const NEXT_AFTER = 0.15;
/**
 * If the row moves within this many milliseconds after a wheel, key or focus event, the event counts as the
 * cause.
 */
const MOVES_WITHIN = 500;

const snapping = { scrollSnapType: 'x mandatory' } as ViewStyle;
export const snappingCard = { scrollSnapAlign: 'center' } as ViewStyle;
export const snappingPage = { ...snappingCard, scrollSnapStop: 'always' } as ViewStyle;
export const cardFromStart = (margin: number) =>
  ({ scrollSnapAlign: 'start', scrollMargin: margin }) as ViewStyle;
export const snappingList = (_step: number) => ({
  style: { scrollSnapType: 'y mandatory' } as ViewStyle,
});

/**
 * Props for a row that snaps to one of its cards. Browsers do this on their own when a finger lets go. But
 * they would also hold back a row that the mouse drags, so their snapping is turned off during such a drag,
 * and the code below then moves the row to a card.
 */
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
    // Events may also come from a row inside this one. They are ignored here.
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
      // `scrollTo` would fail here: React Native Web has replaced it with its own, which takes other
      // parameters.
      element.scroll({ left: (start + Math.sign(way) * cards) * step, behavior: 'smooth' });
    };
    // Turns the browser's snapping on again, but only with the learner's next movement. Right after a drag,
    // it would cut the animation to the card short.
    const giveBack = () => setSnapping('x mandatory');

    element.addEventListener('gotpointercapture', begin, { signal });
    element.addEventListener('lostpointercapture', settle, { signal });
    element.addEventListener('touchstart', giveBack, { signal, passive: true });
    // When the wheel, a key, or a change of focus has moved the row, `onTake` is called as if the learner
    // had dragged it. Focus that was moved by a press doesn't count: if the row moves then, the app has
    // moved it.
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
    // Runs before the row's own scroll listener, which needs to know whether the learner has moved the row.
    element.addEventListener('scroll', follow, { signal, passive: true, capture: true });
    return () => listening.abort();
  }, [row, step]);

  return { style: snapping };
}
