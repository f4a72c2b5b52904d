import { handleReportSuccess, handleShowPopupRegister } from '#/components/windows/popup-facade';
import { TYPE_REGISTER } from '#/constants/interface';
import { SCREEN_NAME, STACK_NAME } from '#/constants/route-names';
import { HOME_ENTRY_TYPE } from '#/constants/server-codes';
import { settings } from '#/constants/settings';
import { initState } from '#/features/account/accounts/requests/profile';
import { insistOnWho } from '#/features/account/accounts/requests/who-learns';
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

/** The names of the start-up's steps in monitoring. */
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

/**
 * How long the learner waits for the server at most, in milliseconds. Then the home screen opens without it.
 */
const PATIENCE = 15_000;

type Root = Parameters<typeof setRoot>[0];

/** Opens the first screen, unless one is open already: a late reply must not replace it. */
function show(route: Root) {
  if (getFirstRoot()) return;
  setRoot(route, route === STACK_NAME.BOTTOM_TAB ? { screen: SCREEN_NAME.HOME_SCREEN } : undefined);
}

/**
 * Opens the first screen after a request has failed: the home screen, or the start screen if the server has
 * ended the learner's session.
 */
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

/** Reports to monitoring who the learner is, and how much disk space is free. */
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

/** The reasons for leaving the splash, as monitoring names them, by the route that opens next. */
const REASON_OF_ROUTE = {
  [STACK_NAME.BOTTOM_TAB]: 'splash_screen_completed_obboard',
  [SCREEN_NAME.QUESTION_START_SCREEN]: 'splash_screen_obboard_abtype_B',
  [SCREEN_NAME.NAME_INPUT]: 'splash_screen_obboard_abtype_other',
};

/** Opens the home screen, or the onboarding if the learner hasn't finished it. */
async function showHomeOrOnboarding() {
  startStep(STEP.level);
  try {
    const level = await ask(getLevelAction, {});
    // An empty reply doesn't mean that the learner is new, so it must not lead into the onboarding.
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

/**
 * Loads the learner's experiment groups, which decide what follows a lesson. This can't wait for the home
 * screen, because the daily report comes before it and already offers lessons.
 */
const askForExperiments = () => store.dispatch(getLevelAction({ data: {}, isWanted: () => false }));

/**
 * Opens the first screen of a signed-in learner. The daily report or a welcome after a break may come before
 * the home screen.
 */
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

/** Loads what every screen relies on, finds out which screen comes first, and opens it. */
async function prepare() {
  await fillGlobalVariable();
  void trackInfo().catch(() => {});
  if (GlobalVariable.accessToken) {
    // The home screen needs most of the fonts at once. The start screen needs only a few, and has time to
    // load them while it fades in.
    loadFonts();
    loadScreenAhead(STACK_NAME.BOTTOM_TAB);
    loadScreenAhead(SCREEN_NAME.HOME_SCREEN);
  } else loadScreenAhead(SCREEN_NAME.START_SCREEN);
  startStep(STEP.init);
  monitoring.startView(SERVICE, { service: SERVICE });
  startClub();
  GlobalVariable.isGrantPermissionNoti = await isNotificationGranted();
  store.dispatch(getListTopics({ data: {} }));
  const { userId: storedId } = GlobalVariable;
  try {
    await ask(initState, undefined);
  } catch (error) {
    goOnAfter(error as Failure, STEP.init);
    return;
  } finally {
    stopStep(STEP.init);
    // The device can't keep unsaved results for a learner whose id it doesn't know.
    if (GlobalVariable.accessToken) void insistOnWho();
  }
  // If the reply has changed the learner's id, monitoring needs the new one.
  if (store.getState().user.profile?.id !== storedId) void trackInfo().catch(() => {});
  if (!GlobalVariable.accessToken) {
    show(SCREEN_NAME.START_SCREEN);
    return;
  }
  void checkStartCampaign();
  await showEntry();
}

/** Starts the app, and makes sure that a first screen opens, even if the server or the device fails. */
export async function startUp() {
  const patience = new Promise<void>((resolve) => setTimeout(resolve, PATIENCE));
  await Promise.race([prepare(), patience]).catch((error) => reportProblem('start-up', error));
  show(STACK_NAME.BOTTOM_TAB);
  showNavigationBottomBar();
}
