import { PopupUpdateRef } from '#/components/overlay-refs';
import { takeTurnAnywhere } from '#/components/windows/turns';
import {
  getCampaign,
  getCampaign2,
  readNotiCampaign,
  type Campaign,
} from '#/features/account/campaigns/requests';
import { updateLevelInfo } from '#/features/account/way-in/actions';
import { appVersion } from '#/platform/device';
import { GlobalVariable } from '#/services/global-variable';
import { monitoring } from '#/services/monitoring';
import { ask } from '#/store/ask';
import { store } from '#/store/store';
import { isNewerVersion } from '#/utils/versions';

const STEP = 'splash_screen_do_call_get_campaign';
const attributes = { service: 'splash_screen', interaction_flow: STEP, source: 'api' };

const isUpdate = ({ version_app_update }: Campaign) =>
  isNewerVersion(version_app_update ?? '', appVersion);

function announce(campaign: Campaign, isShowLater: boolean, kind: 'UPDATE' | 'ROUTE') {
  store.dispatch(updateLevelInfo({ is_show_popup_continue: true }));
  const show = () => PopupUpdateRef.current?.onShow(campaign, isShowLater, kind);
  if (isShowLater) takeTurnAnywhere(show);
  else show();
}

/**
 * Shows the campaign's popup, unless the campaign is closed or announces a version that the app already has.
 * A required update is shown even if its campaign is closed. @public
 */
export function handleCheckShowUpdate(campaign: Campaign) {
  const { type, is_required, is_open } = campaign;
  if (type === 'UPDATE' && isUpdate(campaign) && (is_required || is_open)) {
    announce(campaign, !is_required, 'UPDATE');
  } else if (type === 'ROUTE' && is_open) {
    announce(campaign, true, 'ROUTE');
  }
}

/**
 * Loads the current campaign, and shows its popup above whatever screen is open. The start-up doesn't wait
 * for it.
 */
export async function checkStartCampaign() {
  monitoring.startAction(STEP, attributes);
  try {
    handleCheckShowUpdate(await ask(getCampaign, {}));
  } catch {
    monitoring.addError(STEP, {
      error: STEP,
      error_code: STEP,
      service: 'splash_screen',
      interaction_flow: STEP,
    });
  } finally {
    monitoring.stopAction(STEP, attributes);
  }
}

/**
 * Loads the club's campaign when the club's list of rooms opens, without showing it. If the campaign
 * announces an update of the app, pressing "later" in `PopupUpdate` marks the campaign as read.
 */
export async function checkClubCampaign() {
  if (!GlobalVariable.accessToken) return;
  try {
    const campaign = await ask(getCampaign2, {});
    const popup = PopupUpdateRef.current;
    if (!popup || !isUpdate(campaign)) return;
    popup.callBackLaterRef.current = () => {
      store.dispatch(readNotiCampaign({ data: { id: campaign.id } }));
    };
  } catch {
    // The club works without a campaign.
  }
}
