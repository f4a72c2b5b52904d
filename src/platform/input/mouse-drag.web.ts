import { useEffect, useEffectEvent, type RefObject } from 'react';
import type { View, ViewProps, ViewStyle } from 'react-native';

import type { Row } from './mouse-drag';

/** How many pixels the mouse has to move before it drags, and no longer presses what is under it. */
const DRAG_AFTER = 5;

/** Mouse movements that an inner row has already used. The rows around it ignore them. */
const followed = new WeakSet<Event>();

/** Whether a row can still scroll in the direction of the mouse, which has moved by `way` pixels. */
const canFollow = ({ scrollLeft, scrollWidth, clientWidth }: HTMLElement, way: number) =>
  way > 0 ? scrollLeft > 0 : Math.ceil(scrollLeft) < scrollWidth - clientWidth;

/** Lets the mouse drag a row that scrolls sideways. Browsers only let a finger do that. */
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
    // If the touched element is removed from the page, the end of the touch is only reported to that
    // element. So this listens there, not on the row.
    const letGo = () => tell(false);
    on('touchstart', ({ target }) => {
      target?.addEventListener('touchend', letGo, { signal: listening.signal });
      target?.addEventListener('touchcancel', letGo, { signal: listening.signal });
    });

    let grip: { x: number; scrolled: number } | undefined;
    on('pointerdown', ({ pointerType, button, clientX }) => {
      if (pointerType !== 'mouse' || button !== 0) return;
      // A row with hidden overflow is locked, so the mouse can't drag it.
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
      // A row that can't scroll any further when the drag begins leaves the drag to a row around it.
      if (isHeld || canFollow(element, way)) followed.add(event);
      // From here on, the press belongs to the row, not to the control under the mouse.
      if (!isHeld) element.setPointerCapture(pointerId);
      element.scrollLeft = grip.scrolled - way;
    });
    on('gotpointercapture', ({ target }) => target === element && tell(true));
    on('lostpointercapture', ({ target }) => {
      if (target !== element) return;
      grip = undefined;
      tell(false);
    });
    // Otherwise pictures would be dragged out of the page, and text would be selected.
    on('dragstart', (event) => event.preventDefault(), false);
    on('selectstart', (event) => grip && event.preventDefault(), false);
    return () => listening.abort();
  }, [row]);

  return {};
}

/** Keeps a swipe of the view with the mouse from also clicking something in it. */
export function useDraggedView(view: RefObject<View | null>) {
  useEffect(() => {
    const element = view.current as unknown as HTMLElement;
    let start = { x: 0, y: 0 };
    const note = ({ clientX, clientY }: PointerEvent) => {
      start = { x: clientX, y: clientY };
    };
    const sift = (event: MouseEvent) => {
      const way = Math.hypot(event.clientX - start.x, event.clientY - start.y);
      // Clicks caused by the Enter key have no position, so they always get through.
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

/**
 * The style for a list inside a view that can be swiped. It leaves sideways swipes to the view. On the view
 * itself, `touchAction` wouldn't affect the list.
 */
export const listInDraggedView = { touchAction: 'pan-y' } as ViewStyle;

/**
 * Props for a view around a slider. They keep the slider from also swiping the pages that contain it. Phones
 * do this on their own.
 */
export const sliderInDraggedView: ViewProps = {
  onStartShouldSetResponder: () => true,
  onResponderTerminationRequest: () => false,
};

/**
 * The style for pages that can be swiped. It keeps the browser from scrolling them, for example to show a
 * focused control, because no swipe would bring them back.
 */
export const pagesInDraggedView = { overflow: 'clip' } as unknown as ViewStyle;
