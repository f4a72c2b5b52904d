import { requireOptionalNativeModule, type NativeModule } from 'expo';

/**
 * An optional native module for Android, whose code isn't in this repository. Without it, `onHomeKeyPress`
 * does nothing.
 */
const HomeKeyModule =
  requireOptionalNativeModule<InstanceType<typeof NativeModule<{ onHomeKeyPress: () => void }>>>(
    'HomeKeyModule',
  );

/** Calls `listener` when the phone's hardware home key is pressed. Returns a function that stops this. */
export function onHomeKeyPress(listener: () => void) {
  const subscription = HomeKeyModule?.addListener('onHomeKeyPress', listener);
  return () => subscription?.remove();
}
