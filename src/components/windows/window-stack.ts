import { useSyncExternalStore, type ReactNode } from 'react';

import { holdFocus } from '#/platform/input/window-focus';

export interface ModalWindowProps {
  isVisible: boolean;
  children: ReactNode;
  /** Where the content stands; "fill" gives it the whole screen. */
  place?: 'top' | 'center' | 'bottom' | 'fill';
  animation?: 'slide' | 'fade' | 'zoom';
  backdropColor?: string;
  backdropOpacity?: number;
  /** The backdrop goes as soon as the window begins to hide. */
  isBackdropQuick?: boolean;
  /** A touch beside the content; without it the backdrop only keeps touches away. */
  onPressOutside?: () => void;
  /** The Back button; the same as a touch outside when absent. */
  onBack?: () => void;
  /** Runs once each time the window has hidden, after the last frame of its animation. */
  onHidden?: () => void;
}

export interface OpenWindow {
  id: string;
  props: ModalWindowProps;
  releaseFocus: () => void;
}

/** Every window on the screen, also one that is hiding; the one opened last lies on top. */
let windows: readonly OpenWindow[] = [];
const listeners = new Set<() => void>();

function set(next: readonly OpenWindow[]) {
  windows = next;
  listeners.forEach((listener) => listener());
}

export const getWindows = () => windows;

export function subscribeToWindows(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const isCovered = () => windows.length > 0;

/** Whether a window lies over the screens. */
export const useIsCovered = () => useSyncExternalStore(subscribeToWindows, isCovered);

/** For what comes late and opens a screen: runs once no window lies over the screens, or at once. */
export function whenUncovered(action: () => void) {
  let isDone = false;
  let forget = () => {};
  function look() {
    if (isDone || isCovered()) return;
    isDone = true;
    forget();
    action();
  }
  // The last window's answer comes first, and may open another.
  forget = subscribeToWindows(() => void Promise.resolve().then(look));
  look();
}

let lastGoneAt = -Infinity;

/** From now on it is as if a window had just gone. */
export function noteWindow() {
  lastGoneAt = Date.now();
}

/** Whether the learner has a window before them, or had one in these last milliseconds. */
export function hadWindowWithin(ms: number) {
  // The clock has been set back.
  if (Date.now() < lastGoneAt) lastGoneAt = -Infinity;
  return isCovered() || Date.now() - lastGoneAt < ms;
}

/** Takes over what the owner of a window has just drawn. */
export function showWindow(id: string, props: ModalWindowProps) {
  const known = windows.find((window) => window.id === id);
  if (props.isVisible && !known?.props.isVisible) {
    const releaseFocus = known?.releaseFocus ?? holdFocus();
    set([...windows.filter((window) => window !== known), { id, props, releaseFocus }]);
  } else if (known) {
    set(windows.map((window) => (window === known ? { ...known, props } : window)));
  }
}

export function removeWindow(id: string) {
  const known = windows.find((window) => window.id === id);
  if (!known) return;
  noteWindow();
  set(windows.filter((window) => window !== known));
  known.releaseFocus();
}

/** The hide animation has ended. A window that was opened again meanwhile stays. */
export function finishHiding(id: string) {
  const known = windows.find((window) => window.id === id);
  if (!known || known.props.isVisible) return;
  removeWindow(id);
  known.props.onHidden?.();
}
