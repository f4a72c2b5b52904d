/** Only iOS asks this. */
export const watchTrackingPermission = () => () => {};
