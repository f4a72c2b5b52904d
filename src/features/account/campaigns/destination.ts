import { Linking } from 'react-native';

import { showError } from '#/components/toasts/toast-facade';
import { SCREEN_NAME, type RouteName } from '#/constants/route-names';
import { tabOfScreen } from '#/constants/tab-routes';
import { navigate, navigationRef } from '#/services/navigation';
import { reportProblem } from '#/services/problems';
import { isSafeAddress } from '#/services/safe-address';

/** Campaigns of any tab lead to the Learn tab's home. */
const TAB_KEYS = ['tab_learnfeed', 'tab_gym', 'tab_dict', 'tab_personal'];

/** A campaign may name every route that the root navigator knows, and every screen of the tabs. */
const isRoute = (name: string): name is RouteName =>
  Boolean(tabOfScreen(name)) ||
  (navigationRef.isReady() && navigationRef.getRootState()?.routeNames.includes(name) === true);

/** Opens what a campaign advertises. A route that this version doesn't have opens nothing. */
export function openCampaignRoute(key: string) {
  const name = TAB_KEYS.includes(key) ? SCREEN_NAME.HOME_SCREEN : key;
  // Campaigns carry no parameters; a screen that can't do without them leads home by itself.
  if (isRoute(name)) (navigate as (name: RouteName) => void)(name);
}

/** The pages of the two app stores. */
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
