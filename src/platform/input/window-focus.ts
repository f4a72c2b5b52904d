import { Keyboard, type View } from 'react-native';

/**
 * Called before a window opens. Closes the keyboard, because the text field in use will be beneath the
 * window. Returns a function to call when the window has closed.
 */
export function holdFocus(): () => void {
  Keyboard.dismiss();
  return () => {};
}

/** The functions below do nothing: on phones, the accessibility properties of the views are enough. */
export const setReachable = (_view: View | null, _isReachable: boolean) => {};
export const enterWindow = (_view: View | null) => {};

export const takeFocusFromTabs = (_view: View | null) => {};

export const isReachable = (_view: View | null): boolean => true;
