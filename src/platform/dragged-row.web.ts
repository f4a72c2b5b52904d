import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { FlatList } from 'react-native';

type Row = RefObject<Pick<FlatList, 'getScrollableNode'> | null>;

/** Pixels after which a mouse drags the row, and no longer presses what lies under it. */
const DRAG_AFTER = 5;

/** Browsers let a finger scroll a row, but no mouse. */
export function useDraggedRow(row: Row, onDrag: (isDragged: boolean) => void) {
  const tell = useEffectEvent(onDrag);

  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const listening = new AbortController();
    const on = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      listener: (event: HTMLElementEventMap[Name]) => void,
    ) => element.addEventListener(name, listener, { signal: listening.signal, passive: true });

    on('touchmove', () => tell(true));
    on('touchend', () => tell(false));
    on('touchcancel', () => tell(false));

    let grip: { x: number; scrolled: number } | undefined;
    on('pointerdown', ({ pointerType, button, clientX }) => {
      if (pointerType !== 'mouse' || button !== 0) return;
      grip = { x: clientX, scrolled: element.scrollLeft };
    });
    on('pointermove', ({ pointerId, clientX, buttons }) => {
      if (!buttons) grip = undefined;
      if (!grip) return;
      if (!element.hasPointerCapture(pointerId)) {
        if (Math.abs(clientX - grip.x) < DRAG_AFTER) return;
        // From here on the press is the row's, not that of the control beneath.
        element.setPointerCapture(pointerId);
        tell(true);
      }
      element.scrollLeft = grip.scrolled + grip.x - clientX;
    });
    on('lostpointercapture', () => {
      grip = undefined;
      tell(false);
    });
    // Pictures would else be dragged out of the page.
    element.addEventListener('dragstart', (event) => event.preventDefault(), {
      signal: listening.signal,
    });
    return () => listening.abort();
  }, [row]);

  return {};
}
