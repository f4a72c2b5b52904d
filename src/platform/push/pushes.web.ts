import type { onPushArrival as onPhonePushArrival, onPushTap as onPhonePushTap } from './pushes';

/** Browsers get no pushes. */
export const onPushTap: typeof onPhonePushTap = () => () => {};
export const onPushArrival: typeof onPhonePushArrival = () => () => {};
