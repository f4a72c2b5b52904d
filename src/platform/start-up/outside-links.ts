import { requireNativeModule, type NativeModule } from 'expo';
import { clearInitialURL, getLinkingURL } from 'expo-linking';

import { noteTap } from './updates';

/** The phone's receiver of links. The event of `Linking` may come before the link can be read on iPhones. */
type Receiver = InstanceType<typeof NativeModule<{ onURLReceived: () => void }>>;

/**
 * Calls `listener` once for each link from outside that opens the app, including the one that has started it.
 * Returns a function that stops this.
 */
export function onOutsideLink(listener: (address: string) => void): () => void {
  // The phone keeps the newest link until it is cleared, also while the app's scripts restart.
  function take() {
    const address = getLinkingURL();
    clearInitialURL();
    if (!address) return;
    noteTap();
    listener(address);
  }
  const links = requireNativeModule<Receiver>('ExpoLinking').addListener('onURLReceived', take);
  take();
  return () => links.remove();
}
