import { BackHandler } from 'react-native';

/** Open windows lie over every screen, also over one that came later: they are asked first. */
const windowHandlers: (() => void)[] = [];

function askWindows() {
  windowHandlers.at(-1)?.();
  return windowHandlers.length > 0;
}

/**
 * Hears the phone's Back button. The handler that came last is asked first; one that returns true
 * has dealt with the press. Returns the function that ends it.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => askWindows() || handler(),
  );
  return () => subscription.remove();
}

/** Takes every press for as long as a window is open. Only the host of the windows needs it. */
export function onWindowBack(handler: () => void): () => void {
  windowHandlers.push(handler);
  const stop = onBackPress(() => true);
  return () => {
    windowHandlers.splice(windowHandlers.lastIndexOf(handler), 1);
    stop();
  };
}

/** The phone's Back button already goes one screen back when no handler wants the press. */
export const startBackButton = (_goBack: () => boolean) => {};
