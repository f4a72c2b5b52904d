import { requireNativeModule, type NativeModule } from 'expo';
import { clearInitialURL, getLinkingURL } from 'expo-linking';

// The event of `Linking` is of no use here: on iPhones it may come before the link can be read.
const receiver =
  requireNativeModule<InstanceType<typeof NativeModule<{ onURLReceived: () => void }>>>(
    'ExpoLinking',
  );

/**
 * Calls `listener` once for each link from outside that opens the app, including the one that has started it.
 * Returns a function that stops this.
 */
export function onOutsideLink(listener: (address: string) => void): () => void {
  // The phone keeps the newest link until it is cleared, also while the app's scripts restart.
  function take() {
    const address = getLinkingURL();
    clearInitialURL();
    if (address) listener(address);
  }
  const links = receiver.addListener('onURLReceived', take);
  take();
  return () => links.remove();
}
