import type { onPushTap as onPhonePushTap } from './push-taps';

/** Browsers get no pushes. */
export const onPushTap: typeof onPhonePushTap = () => () => {};
