import { handleReportSuccess, handleShowPopupRegister } from '#/components/windows/popup-facade';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { initState } from '#/features/account/accounts/requests/profile';
import { getListTopics } from '#/features/account/notifications/requests';
import { homeRouteOf } from '#/features/account/way-in/home-route';
import { getLevelAction } from '#/features/account/way-in/requests';
import { requestHomeEntryScreen } from '#/features/course/retention/home-entry';
import { getDeviceId, getFreeDisk } from '#/platform/device';
import { loadFonts } from '#/platform/drawing/fonts';
import { showNavigationBottomBar } from '#/platform/drawing/navigation-bar';
import { readNotificationPermission } from '#/platform/push/notification-permission';
import { handleInitEnv } from '#/services/club-env';
import { GlobalVariable } from '#/services/global-variable';
import { isSignedOut } from '#/services/http/session';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import { getCurrentRoute, getFirstRoot, setRoot } from '#/services/navigation';
import { reportProblem } from '#/services/problems';
import { ask } from '#/store/ask';
import { store } from '#/store/store';
import { Fonts } from '#/theme/fonts';

import { loadScreenAhead } from '../navigation/screens';
import { checkClubCampaign, checkStartCampaign } from './campaign';

const SERVICE = 'splash_screen';

/** Steps of the start-up as monitoring knows them. */
const STEP = {
  init: 'splash_screen_do_call_init_data',
  homeEntry: 'splash_screen_do_call_api_request_home_entry_screen',
  level: 'splash_screen_do_call_api_get_level_action',
} as const;

const attributesOf = (flow: string) => ({
  service: SERVICE,
  interaction_flow: flow,
  source: 'api',
});

const startStep = (name: string) => monitoring.startAction(name, attributesOf(name));
const stopStep = (name: string) => monitoring.stopAction(name, attributesOf(name));

const leaveView = (reason: string) =>
  monitoring.stopView(SERVICE, { service: SERVICE, interaction_reason: reason });

/** Milliseconds that a learner waits for the server at most, before home shows without it. */
const PATIENCE = 15_000;

type Root = Parameters<typeof setRoot>[0];

/** Where the splash has gone already, a late answer moves nobody. */
function show(route: Root) {
  if (getFirstRoot()) return;
  setRoot(route, route === STACK_NAME.BOTTOM_TAB ? { screen: SCREEN_NAME.HOME_SCREEN } : undefined);
}

/** Without an answer the learner goes on to learn, unless the server has ended the sign-in. */
function goOnAfter(failure: Failure, name: string) {
  monitoring.addError(name, {
    error: failure,
    error_code: failure.status ?? name,
    service: SERVICE,
    interaction_flow: STEP.init,
  });
  show(isSignedOut(failure) ? SCREEN_NAME.START_SCREEN : STACK_NAME.BOTTOM_TAB);
}

async function fillGlobalVariable() {
  const { access_token, profile } = store.getState().user;
  GlobalVariable.deviceId = await getDeviceId();
  GlobalVariable.accessToken = access_token || undefined;
  GlobalVariable.userId = profile?.id;
}

/** Tells monitoring who learns here, on a device with how much room. */
async function trackInfo() {
  const id = store.getState().user.profile?.id;
  if (!id) return;
  monitoring.setUser({ id, device_id: GlobalVariable.deviceId });
  monitoring.setAttribute('userId', id);
  monitoring.setAttribute('diskFree', await getFreeDisk());
}

function startClub() {
  handleInitEnv({
    customFonts: {
      semiBold: Fonts.BeVietnamProSemiBold,
      bold: Fonts.BeVietnamProBold,
      medium: Fonts.BeVietnamProMedium,
      regular: Fonts.BeVietnamProRegular,
    },
    globalVariant: { accessToken: GlobalVariable.accessToken, API_URL: settings.API_URL },
    onGetCurrentScreen: getCurrentRoute,
    onShowPopupRegister: () => handleShowPopupRegister(TYPE_REGISTER.REGISTER),
    onShowPopupUpdate: checkClubCampaign,
    onShowPopupReport: handleReportSuccess,
  });
}

const isNotificationGranted = () =>
  readNotificationPermission().then(
    (status) => status === 'granted',
    () => false,
  );

/** Why the splash has ended, as monitoring knows it. */
const REASON_OF_ROUTE = {
  [STACK_NAME.BOTTOM_TAB]: 'splash_screen_completed_obboard',
  [SCREEN_NAME.QUESTION_START_SCREEN]: 'splash_screen_obboard_abtype_B',
  [SCREEN_NAME.NAME_INPUT]: 'splash_screen_obboard_abtype_other',
};

/** The level reply knows whether the learner has finished onboarding, and which one they get. */
async function showHomeOrOnboarding() {
  startStep(STEP.level);
  try {
    const level = await ask(getLevelAction, {});
    // Not knowing is no reason to send a learner through the onboarding again.
    if (!level) throw new Error('The level reply is empty.');
    const route = homeRouteOf(level);
    leaveView(REASON_OF_ROUTE[route]);
    show(route);
  } catch (error) {
    leaveView('splash_screen_fail_get_level');
    goOnAfter(error as Failure, 'splash_screen_fail_get_level');
  } finally {
    stopStep(STEP.level);
  }
}

/** What follows a lesson depends on the learner's experiments, and one can be begun from the welcome. */
const askForExperiments = () => store.dispatch(getLevelAction({ data: {}, isWanted: () => false }));

/** A learner who comes back after a pause is welcomed first; everybody else goes on learning. */
async function showEntry() {
  startStep(STEP.homeEntry);
  let entry: string | undefined;
  try {
    const { screens } = await ask(requestHomeEntryScreen, {});
    entry = screens?.[0]?.screen_type;
  } catch (error) {
    leaveView('splash_screen_fail_other_reason');
    goOnAfter(error as Failure, 'splash_screen_fail_other_reason');
    return;
  }
  if (entry === HOME_ENTRY_TYPE.RETENTION_SUMMARY_BOTTLE) {
    show(SCREEN_NAME.WAVE_SCREEN);
    askForExperiments();
    return;
  }
  stopStep(STEP.homeEntry);
  if (entry === HOME_ENTRY_TYPE.RETENTION_WELCOME_BACK) {
    leaveView('splash_screen_retention_welcome_back');
    show(SCREEN_NAME.COMEBACK_SCREEN);
    askForExperiments();
    return;
  }
  await showHomeOrOnboarding();
}

/** Prepares what every screen relies on and finds out which one comes first. */
async function prepare() {
  await fillGlobalVariable();
  void trackInfo().catch(() => {});
  if (GlobalVariable.accessToken) {
    // Home shows texts of most fonts at once. The start screen, which fades in, has time for its own few.
    loadFonts();
    loadScreenAhead(STACK_NAME.BOTTOM_TAB);
    loadScreenAhead(SCREEN_NAME.HOME_SCREEN);
  } else loadScreenAhead(SCREEN_NAME.START_SCREEN);
  startStep(STEP.init);
  monitoring.startView(SERVICE, { service: SERVICE });
  startClub();
  GlobalVariable.isGrantPermissionNoti = await isNotificationGranted();
  store.dispatch(getListTopics({ data: {} }));
  try {
    await ask(initState, undefined);
  } catch (error) {
    goOnAfter(error as Failure, STEP.init);
    return;
  } finally {
    stopStep(STEP.init);
  }
  // The device didn't know yet whose token it holds.
  if (store.getState().user.profile?.id !== GlobalVariable.userId) void trackInfo().catch(() => {});
  if (!GlobalVariable.accessToken) {
    show(SCREEN_NAME.START_SCREEN);
    return;
  }
  void checkStartCampaign();
  await showEntry();
}

/** Ends when the first screen shows, which it does whatever the server and the device do. */
export async function startUp() {
  const patience = new Promise<void>((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([prepare(), patience]).catch((error) => reportProblem('start-up', error));
  show(STACK_NAME.BOTTOM_TAB);
  showNavigationBottomBar();
}
