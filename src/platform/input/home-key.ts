import { requireOptionalNativeModule, type NativeModule } from 'expo';

/** A native module of the app's Android build. Other builds don't have it. */
const HomeKeyModule =
  requireOptionalNativeModule<InstanceType<typeof NativeModule<{ onHomeKeyPress: () => void }>>>(
    'HomeKeyModule',
  );

/** Calls `listener` when the phone's hardware home key is pressed. Returns a function that stops this. */
export function onHomeKeyPress(listener: () => void) {
  const subscription = HomeKeyModule?.addListener('onHomeKeyPress', listener);
  return () => subscription?.remove();
}
