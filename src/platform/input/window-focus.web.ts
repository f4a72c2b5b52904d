import type { View } from 'react-native';

/** In the browser a view is its element. */
const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

/**
 * The control that opened a window has the focus again when the window has gone, unless the page beneath
 * has gone on by then and asks for a text.
 */
export function holdFocus(): () => void {
  const opener = document.activeElement as HTMLElement | null;
  opener?.blur();
  function release() {
    const isTextAsked = document.activeElement?.matches('input, textarea');
    if (opener?.isConnected && !isTextAsked) opener.focus({ preventScroll: true });
  }
  // Wait until the page beneath can be reached again.
  return () => queueMicrotask(release);
}

/** What lies beneath a window is out of reach for the mouse, the Tab key and screen readers. */
export function setReachable(view: View | null, canBeReached: boolean) {
  elementOf(view)?.toggleAttribute('inert', !canBeReached);
}

export const isReachable = (view: View | null) => !elementOf(view)?.closest('[inert]');

/** The Tab key and screen readers start inside the window. */
export function enterWindow(view: View | null) {
  const element = elementOf(view);
  if (!element || element.contains(document.activeElement)) return;
  element.tabIndex = -1;
  element.style.outline = 'none';
  element.focus({ preventScroll: true });
}

/** In a row of tabs, the Enter key then presses the one that has just been selected. */
export function takeFocusFromTabs(view: View | null) {
  const tab = elementOf(view);
  const tabs = tab?.closest('[role="tablist"]');
  if (tabs?.contains(document.activeElement)) tab?.focus({ preventScroll: true });
}
