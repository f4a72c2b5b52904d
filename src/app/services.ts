import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';
import { AppState } from 'react-native';

import { getInfo } from '#/features/account/accounts/requests/profile';
import { startBackButton } from '#/platform/input/back-button';
import { handleFatalErrors } from '#/platform/reporting/crash-handler';
import { watchTrackingPermission } from '#/platform/reporting/tracking-permission';
import { watchForUpdates } from '#/platform/start-up/updates';
import { startAttribution } from '#/services/attribution';
import { crashReports } from '#/services/crash-reports';
import { GlobalVariable } from '#/services/global-variable';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, goBack, navigationRef } from '#/services/navigation';
import { fetchConfig } from '#/services/remote-config';
import { watchLearner } from '#/store/saves/watch-learner';
import { store } from '#/store/store';

import { listenToLinks } from './links';
import { startUsagePing } from './usage';

/** Reports an error that stops the app's JavaScript, before the app restarts. */
export const watchForCrashes = () =>
  handleFatalErrors((error) => {
    const screen = getCurrentRoute() ?? 'unknown';
    monitoring.addError('crash_app', { error, service: 'crash_js', screen });
    crashReports.recordThrown(error, 'fatal', { screen_name: screen });
  });

/**
 * Keeps the display on. Browsers stop doing so when the learner switches to another tab, so it is requested
 * again when they come back. Android may have given the app a new window by then, and ignores a second request
 * unless the first one is taken back.
 */
function keepAwake() {
  async function hold() {
    await deactivateKeepAwake().catch(() => {});
    await activateKeepAwakeAsync().catch(() => {});
  }
  void hold();
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') void hold();
  });
  return () => subscription.remove();
}

const watchAttribution = () =>
  startAttribution(({ adid, network, campaign, trackerName }) => {
    if (!adid) return;
    store.dispatch(
      getInfo({
        data: {
          device_id: GlobalVariable.deviceId,
          adjust_network: network,
          adjust_campaign: campaign,
          adjust_tracker_name: trackerName,
          adjust_id: adid,
        },
      }),
    );
  });

/** Starts the services that don't have to wait for the restored store. */
export function useAppServices() {
  useEffect(() => {
    void fetchConfig().catch(() => {});
    const ends = [listenToLinks(), keepAwake(), watchTrackingPermission(), watchForUpdates()];
    return () => ends.forEach((end) => end());
  }, []);
}

/** Starts the services that need the restored store and the screens. */
export function useScreenServices() {
  useEffect(() => {
    startBackButton(() => {
      if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
      goBack();
      return true;
    });
    const ends = [startUsagePing(), watchAttribution(), watchLearner()];
    return () => ends.forEach((end) => end());
  }, []);
}
