import { Linking } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { tabOfScreen } from '#/constants/tab-routes';
import { navigate, navigationRef } from '#/services/navigation';
import { reportProblem } from '#/services/problems';
import { isSafeAddress } from '#/services/safe-address';

/** The names of tabs in campaigns. All of them lead to the first screen of the Learn tab. */
const TAB_KEYS = ['tab_learnfeed', 'tab_gym', 'tab_dict', 'tab_personal'];

/** Whether a campaign can open this route: any route of the root navigator, or any screen of the tabs. */
const isRoute = (name: string): name is RouteName =>
  Boolean(tabOfScreen(name)) ||
  (navigationRef.isReady() && navigationRef.getRootState()?.routeNames.includes(name) === true);

/** Opens the route that a campaign names. Does nothing if this version of the app doesn't have it. */
export function openCampaignRoute(key: string) {
  const name = TAB_KEYS.includes(key) ? SCREEN_NAME.HOME_SCREEN : key;
  // Campaigns send no parameters. A screen that can't do without them leads home.
  if (isRoute(name)) (navigate as (name: RouteName) => void)(name);
}

/** Links that open one of the two app stores. */
const IN_STORE = /^(market|itms-apps|itms-appss):\/\//i;

const sayUnopened = () => showError({ title: 'Không mở được trang này, bạn thử lại sau nhé!' });

export async function openCampaignPage(address: string) {
  try {
    if (IN_STORE.test(address) || isSafeAddress(address)) await Linking.openURL(address);
    else sayUnopened();
  } catch (error) {
    reportProblem('campaign page', error);
    sayUnopened();
  }
}
