import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewStyle } from 'react-native';

import type { PullToReloadProps } from './pull-to-reload';

/**
 * How many pixels the mouse has to move before it pulls the list, and no longer presses what is under it.
 */
const DRAG_AFTER = 5;
/**
 * How far the list has to be pulled to reload, in pixels. The disc with the spinner moves half as far, as on
 * Android.
 */
const RELOAD_AFTER = 120;
const LONGEST = 180;
const DISC = 40;

type Point = { clientX: number; clientY: number };

/** Reports how far the learner has pulled down the list in `frame`. Returns a function that stops this. */
function watchPull(
  frame: HTMLElement,
  onMove: (way: number) => void,
  onEnd: (way: number) => void,
) {
  const listening = new AbortController();
  const on = <Name extends keyof HTMLElementEventMap>(
    name: Name,
    listener: (event: HTMLElementEventMap[Name]) => void,
  ) => frame.addEventListener(name, listener, { signal: listening.signal, passive: false });

  let grip: Point | undefined;
  /** How far the list has been pulled, in pixels. Absent until the movement turns out to be a pull. */
  let way: number | undefined;

  function follow({ clientX, clientY }: Point, slack: number) {
    if (!grip) return false;
    const down = clientY - grip.clientY;
    if (way === undefined) {
      const aside = Math.abs(clientX - grip.clientX);
      if (Math.hypot(down, aside) <= slack) return false;
      if (down <= aside || frame.firstElementChild!.scrollTop > 0) {
        grip = undefined;
        return false;
      }
    }
    way = Math.max(0, down);
    onMove(way);
    return true;
  }
  function end(isMeant: boolean) {
    if (way !== undefined) onEnd(isMeant ? way : 0);
    grip = undefined;
    way = undefined;
  }

  // Fingers are followed by their touch events, because their pointer events end when the browser starts to
  // scroll.
  on('touchstart', ({ touches }) => {
    end(false);
    if (touches.length === 1) grip = { clientX: touches[0]!.clientX, clientY: touches[0]!.clientY };
  });
  on('touchmove', (event) => {
    if (follow(event.touches[0]!, 0) && event.cancelable) event.preventDefault();
  });
  on('touchend', () => end(true));
  on('touchcancel', () => end(false));

  on('pointerdown', (event) => {
    if (event.pointerType === 'mouse' && event.button === 0) grip = event;
  });
  on('pointermove', (event) => {
    if (event.pointerType !== 'mouse') return;
    if (!event.buttons) end(false);
    if (!follow(event, DRAG_AFTER)) return;
    // From here on, the press belongs to the list, not to the row under the mouse.
    frame.setPointerCapture(event.pointerId);
    getSelection()?.removeAllRanges();
  });
  on('pointerup', ({ pointerType }) => pointerType === 'mouse' && end(true));
  // Otherwise pictures would be dragged out of the page.
  on('dragstart', (event) => event.preventDefault());

  return () => listening.abort();
}

/** Replaces React Native's `RefreshControl`, which does nothing in a browser. */
export function PullToReload({ isReloading, color, onPull, children }: PullToReloadProps) {
  const frame = useRef<View>(null);
  const [pulled, setPulled] = useState(0);

  const letGo = useEffectEvent((way: number) => {
    setPulled(0);
    if (way >= RELOAD_AFTER && !isReloading) onPull();
  });
  useEffect(
    () => watchPull(frame.current as unknown as HTMLElement, setPulled, (way) => letGo(way)),
    [],
  );

  const way = isReloading ? RELOAD_AFTER : Math.min(pulled, LONGEST);
  const opacity = way >= RELOAD_AFTER ? 1 : (0.6 * way) / RELOAD_AFTER;
  return (
    <View ref={frame} style={styles.frame}>
      {children}
      <View
        aria-hidden={!isReloading}
        style={[styles.disc, !pulled && GLIDE, { opacity, transform: [{ translateY: way / 2 }] }]}
      >
        {way > 0 && <ActivityIndicator aria-label="Đang tải lại" color={color} />}
      </View>
    </View>
  );
}

const GLIDE = {
  transitionProperty: 'transform, opacity',
  transitionDuration: '200ms',
} as ViewStyle;

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  disc: {
    position: 'absolute',
    top: -DISC,
    alignSelf: 'center',
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    justifyContent: 'center',
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
