import type { View } from 'react-native';

/** In the browser, the ref of a view is its DOM element. */
const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

/**
 * Called before a window opens. Returns a function to call when the window has closed: it gives the focus
 * back to the control that opened the window, unless the page beneath has focused a text field by then.
 */
export function holdFocus(): () => void {
  const opener = document.activeElement as HTMLElement | null;
  opener?.blur();
  function release() {
    const isTextAsked = document.activeElement?.matches('input, textarea');
    if (opener?.isConnected && !isTextAsked) opener.focus({ preventScroll: true });
  }
  // Waits until the page beneath the window can be reached again.
  return () => queueMicrotask(release);
}

/** Sets whether a view can be reached by the mouse, the Tab key and screen readers. */
export function setReachable(view: View | null, canBeReached: boolean) {
  elementOf(view)?.toggleAttribute('inert', !canBeReached);
}

export const isReachable = (view: View | null) => !elementOf(view)?.closest('[inert]');

/** Moves the focus into a window, so that the Tab key and screen readers start there. */
export function enterWindow(view: View | null) {
  const element = elementOf(view);
  if (!element || element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

/**
 * Moves the focus to a tab that was just selected, if another tab of the same row had it. Otherwise the
 * Enter key would press the old tab.
 */
export function takeFocusFromTabs(view: View | null) {
  const tab = elementOf(view);
  const tabs = tab?.closest('[role="tablist"]');
  if (tabs?.contains(document.activeElement)) tab?.focus({ preventScroll: true });
}
