/** Does nothing: only iOS requires this permission. */
export const watchTrackingPermission = () => () => {};
