import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View, ViewProps, ViewStyle } from 'react-native';

import type { Row } from './mouse-drag';

/** Pixels after which a mouse drags, and no longer presses what lies under it. */
const DRAG_AFTER = 5;

/** Movements that a row inside another one has followed. */
const followed = new WeakSet<Event>();

/** Whether a row can go along with the mouse, which has moved so far. */
const canFollow = ({ scrollLeft, scrollWidth, clientWidth }: HTMLElement, way: number) =>
  way > 0 ? scrollLeft > 0 : Math.ceil(scrollLeft) < scrollWidth - clientWidth;

/** Browsers let a finger scroll a row, but no mouse. */
export function useDraggedRow(row: Row, onDrag = (_isDragged: boolean) => {}) {
  const tell = useEffectEvent(onDrag);

  useEffect(() => {
    const element = row.current?.getScrollableNode() as HTMLElement | undefined;
    if (!element) return undefined;
    const listening = new AbortController();
    const on = <Name extends keyof HTMLElementEventMap>(
      name: Name,
      listener: (event: HTMLElementEventMap[Name]) => void,
      passive = true,
    ) => element.addEventListener(name, listener, { signal: listening.signal, passive });

    on('touchmove', () => tell(true));
    // What the finger came down on may have gone by its end, which then no other element hears of.
    const letGo = () => tell(false);
    on('touchstart', ({ target }) => {
      target?.addEventListener('touchend', letGo, { signal: listening.signal });
      target?.addEventListener('touchcancel', letGo, { signal: listening.signal });
    });

    let grip: { x: number; scrolled: number } | undefined;
    on('pointerdown', ({ pointerType, button, clientX }) => {
      if (pointerType !== 'mouse' || button !== 0) return;
      // The row is locked.
      if (getComputedStyle(element).overflowX === 'hidden') return;
      grip = { x: clientX, scrolled: element.scrollLeft };
    });
    on('pointermove', (event) => {
      const { pointerId, clientX, buttons } = event;
      if (!buttons) grip = undefined;
      if (!grip || followed.has(event)) return;
      const way = clientX - grip.x;
      const isHeld = element.hasPointerCapture(pointerId);
      if (!isHeld && Math.abs(way) < DRAG_AFTER) return;
      // At its end, it leaves the press to a row around it.
      if (isHeld || canFollow(element, way)) followed.add(event);
      // From here on the press is the row's, not that of the control beneath.
      if (!isHeld) element.setPointerCapture(pointerId);
      element.scrollLeft = grip.scrolled - way;
    });
    on('gotpointercapture', ({ target }) => target === element && tell(true));
    on('lostpointercapture', ({ target }) => {
      if (target !== element) return;
      grip = undefined;
      tell(false);
    });
    // Pictures would else be dragged out of the page, and texts marked.
    on('dragstart', (event) => event.preventDefault(), false);
    on('selectstart', (event) => grip && event.preventDefault(), false);
    return () => listening.abort();
  }, [row]);

  return {};
}

/** For a view that can be swiped: what is dragged along is not pressed. */
export function useDraggedView(view: RefObject<View | null>) {
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    let start = { x: 0, y: 0 };
    const note = ({ clientX, clientY }: PointerEvent) => {
      start = { x: clientX, y: clientY };
    };
    const sift = (event: MouseEvent) => {
      const way = Math.hypot(event.clientX - start.x, event.clientY - start.y);
      // The Enter key clicks as well, without a place.
      if (event.detail && way > DRAG_AFTER) event.stopPropagation();
    };
    element.addEventListener('pointerdown', note, true);
    element.addEventListener('click', sift, true);
    return () => {
      element.removeEventListener('pointerdown', note, true);
      element.removeEventListener('click', sift, true);
    };
  }, [view]);
}

/** Browsers ask the list alone which ways of a finger are theirs, not what lies around it. */
export const listInDraggedView = { touchAction: 'pan-y' } as ViewStyle;

/** Only phones leave a finger to the gesture that it began with. */
export const sliderInDraggedView: ViewProps = {
  onStartShouldSetResponder: () => true,
  onResponderTerminationRequest: () => false,
};

/** Browsers scroll what is only hidden, to show something in it, and no swipe brings it back. */
export const pagesInDraggedView = { overflow: 'clip' } as unknown as ViewStyle;
