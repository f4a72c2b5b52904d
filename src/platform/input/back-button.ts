import { BackHandler } from 'react-native';

/** The Back handlers of open windows. They get the press before those of any screen. */
const windowHandlers: (() => void)[] = [];

function askWindows() {
  windowHandlers.at(-1)?.();
  return windowHandlers.length > 0;
}

/**
 * Adds a handler for the phone's Back button. The newest handler is called first. If it returns true, the
 * others aren't called. Returns a function that removes the handler.
 */
export function onBackPress(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener(
    'hardwareBackPress',
    () => askWindows() || handler(),
  );
  return () => subscription.remove();
}

/** Lets a window take every Back press while it is open. Only `WindowHost` needs this. */
export function onWindowBack(handler: () => void): () => void {
  windowHandlers.push(handler);
  const stop = onBackPress(() => true);
  return () => {
    windowHandlers.splice(windowHandlers.lastIndexOf(handler), 1);
    stop();
  };
}

/** Does nothing: phones already go back one screen if no handler takes the press. */
export const startBackButton = (_goBack: () => boolean) => {};
