import { requireOptionalNativeModule, type NativeModule } from 'expo';

/** Part of the app's Android shell; other shells are built without it. */
const HomeKeyModule =
  requireOptionalNativeModule<InstanceType<typeof NativeModule<{ onHomeKeyPress: () => void }>>>(
    'HomeKeyModule',
  );

/** Tells of presses of the phone's hardware key; the result ends the listening. */
export function onHomeKeyPress(listener: () => void) {
  const subscription = HomeKeyModule?.addListener('onHomeKeyPress', listener);
  return () => subscription?.remove();
}
