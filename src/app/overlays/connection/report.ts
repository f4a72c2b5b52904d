import { GlobalVariable } from '#/services/global-variable';
import { getCurrentRoute } from '#/services/navigation';
import { trackingData } from '#/services/tracking';
import { store } from '#/store/store';

/** Reports a connection problem to analytics, with the learner and the current screen. */
export const reportConnection = (error_type: 'network_fail' | 'network_unstable') =>
  trackingData({
    screen_name: getCurrentRoute(),
    user: store.getState().user.profile.id ?? GlobalVariable.deviceId,
    error_type,
  });
