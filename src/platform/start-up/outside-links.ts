import { requireNativeModule, type NativeModule } from 'expo';
import { clearInitialURL, getLinkingURL } from 'expo-linking';

import { noteTap } from './updates';

/** The phone's receiver of links. The event of `Linking` may come before the link can be read on iPhones. */
type Receiver = InstanceType<typeof NativeModule<{ onURLReceived: () => void }>>;

/**
 * How long the phone keeps a link after the app has taken it, in milliseconds. If the scripts restart within this
 * time, they take it again. They do so when the learner has changed Android's display size and then taps a link.
 */
const KEPT = 1000;

/** The link that has been taken, as long as the phone keeps it. */
let taken: string | null = null;

/**
 * Calls `listener` once for each link from outside that opens the app, including the one that has started it.
 * Returns a function that stops this.
 */
export function onOutsideLink(listener: (address: string) => void): () => void {
  function take() {
    const address = getLinkingURL();
    if (!address || address === taken) return;
    taken = address;
    setTimeout(() => {
      if (taken !== address) return;
      taken = null;
      clearInitialURL();
    }, KEPT);
    noteTap();
    listener(address);
  }
  const links = requireNativeModule<Receiver>('ExpoLinking').addListener('onURLReceived', take);
  take();
  return () => links.remove();
}
