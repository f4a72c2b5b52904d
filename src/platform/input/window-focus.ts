import { Keyboard, type View } from 'react-native';

/**
 * Called before a window opens: the keyboard goes, since its text field will lie beneath. Returns
 * what to do when the window has gone.
 */
export function holdFocus(): () => void {
  Keyboard.dismiss();
  return () => {};
}

/** On a phone the properties for screen readers say it all. */
export const setReachable = (_view: View | null, _isReachable: boolean) => {};
export const enterWindow = (_view: View | null) => {};

export const takeFocusFromTabs = (_view: View | null) => {};

export const isReachable = (_view: View | null): boolean => true;
