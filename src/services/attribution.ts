import { STORAGE } from '#/constants/interface';
import { getStorage } from '#/platform/storage';

/** Where this install came from, as the attribution service has told it. */
export interface AttributionData {
  trackerToken?: string;
  trackerName?: string;
  network?: string;
  campaign?: string;
  adgroup?: string;
  creative?: string;
  clickLabel?: string;
  adid?: string;
}

/** An empty record while nothing is known; a damaged one counts as none. */
export async function getDataAdjustAndFirebaseDynamicLink(): Promise<AttributionData> {
  try {
    const stored: unknown = JSON.parse((await getStorage(STORAGE.adjust)) ?? '{}');
    return stored && typeof stored === 'object' ? { ...stored } : {};
  } catch {
    return {};
  }
}

/** The same as sign-ups and onboarding answers carry it. */
export async function attributionFields() {
  const { adid, network, campaign, trackerName } = await getDataAdjustAndFirebaseDynamicLink();
  return {
    adjust_id: adid,
    adjust_network: network,
    adjust_campaign: campaign,
    adjust_tracker_name: trackerName,
  };
}
