import { useSyncExternalStore, type ReactNode } from 'react';

import { holdFocus } from '#/platform/input/window-focus';

export interface ModalWindowProps {
  isVisible: boolean;
  children: ReactNode;
  /** Where the content is. "fill" gives it the whole screen. */
  place?: 'top' | 'center' | 'bottom' | 'fill';
  animation?: 'slide' | 'fade' | 'zoom';
  backdropColor?: string;
  backdropOpacity?: number;
  /** The backdrop disappears as soon as the window begins to hide. */
  isBackdropQuick?: boolean;
  /**
   * Called when the learner touches the screen beside the content. Without it, such a touch does nothing.
   */
  onPressOutside?: () => void;
  /** Called when the Back button is pressed. By default, `onPressOutside` is called. */
  onBack?: () => void;
  /** Called each time the window has hidden, after its animation. */
  onHidden?: () => void;
}

export interface OpenWindow {
  id: string;
  props: ModalWindowProps;
  releaseFocus: () => void;
}

/** All windows on the screen, including those that are hiding. The one that was opened last is on top. */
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

/** Whether a window is open above the screens. */
export const useIsCovered = () => useSyncExternalStore(subscribeToWindows, isCovered);

/** Runs an action that opens a screen, but only once no window is open. If none is open, it runs at once. */
export function whenUncovered(action: () => void) {
  let isDone = false;
  let forget = () => {};
  function look() {
    if (isDone || isCovered()) return;
    isDone = true;
    forget();
    action();
  }
  // We look only after the last window's callbacks, which may open another one.
  forget = subscribeToWindows(() => void Promise.resolve().then(look));
  look();
}

let lastGoneAt = -Infinity;

/** Makes `hadWindowWithin` count from now, as if a window had just closed. */
export function noteWindow() {
  lastGoneAt = Date.now();
}

/** Whether a window is open, or was open within the last `ms` milliseconds. */
export function hadWindowWithin(ms: number) {
  // If the phone's clock has been set back, the noted time lies in the future and would count for too long.
  if (Date.now() < lastGoneAt) lastGoneAt = -Infinity;
  return isCovered() || Date.now() - lastGoneAt < ms;
}

/** Opens or updates a window, with the props that its owner has just rendered. */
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

/** Called when the hide animation has ended. Removes the window, unless it was opened again meanwhile. */
export function finishHiding(id: string) {
  const known = windows.find((window) => window.id === id);
  if (!known || known.props.isVisible) return;
  removeWindow(id);
  known.props.onHidden?.();
}
