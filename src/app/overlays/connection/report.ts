import { GlobalVariable } from '#/services/global-variable';
import { getCurrentRoute } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { store } from '#/store/store';

/** Tells the analytics whom the connection has failed, and where. */
export const reportConnection = (error_type: 'network_fail' | 'network_unstable') =>
  trackingData({
    screen_name: getCurrentRoute(),
    user: store.getState().user.profile.id ?? GlobalVariable.deviceId,
    error_type,
  });
