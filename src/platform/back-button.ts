import { BackHandler } from 'react-native';

/**
 * Hears the phone's Back button. The handler that came last is asked first; one that returns true
 * has dealt with the press. Returns the function that ends it.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** The phone's Back button already goes one screen back when no handler wants the press. */
export const startBackButton = (_goBack: () => boolean) => {};
