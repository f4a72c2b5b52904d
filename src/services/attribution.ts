import { STORAGE } from '#/constants/interface';
import { settings } from '#/constants/settings';
import type { AdjustEvent } from '#/constants/tracking';
import { attributionClient, type AttributionData } from '#/platform/reporting/attribution-client';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

/**
 * Reads what is known about where the install came from. Empty if nothing is stored, or the stored text is
 * damaged. @public
 */
export async function getDataAdjustAndFirebaseDynamicLink(): Promise<AttributionData> {
  try {
    const stored: unknown = JSON.parse((await getStorage(STORAGE.adjust)) ?? '{}');
    return stored && typeof stored === 'object' ? { ...stored } : {};
  } catch {
    return {};
  }
}

/** The facts about the install's origin, under the names that sign-ups and onboarding answers use. */
export async function attributionFields() {
  const { adid, network, campaign, trackerName } = await getDataAdjustAndFirebaseDynamicLink();
  return {
    adjust_id: adid,
    adjust_network: network,
    adjust_campaign: campaign,
    adjust_tracker_name: trackerName,
  };
}

const SERVICE = 'attribution';

/**
 * Starts the service that finds out where the install came from. Its findings are stored on the device and
 * passed to `onReport`. Returns the function that stops the service.
 */
export function startAttribution(onReport: (data: AttributionData) => void): () => void {
  const keep = async (data: AttributionData) => {
    await saveToStorage(STORAGE.adjust, JSON.stringify(data));
    onReport(data);
  };
  logLocally(SERVICE, 'start', undefined, attributionClient?.start(keep));
  return () => void attributionClient?.stop().catch(() => {});
}

/**
 * The attribution service's codes for events and for the levels that learners choose. The setting looks like
 * "NAME=code,NAME=code".
 */
const codes = new Map(
  settings.ADJUST_EVENT_CODES.split(',').map((pair) => {
    const [name = '', code = ''] = pair.split('=');
    return [name.trim(), code.trim()] as const;
  }),
);

/**
 * Reports an event, such as a sign-up, to the attribution service. `answer`, the level that the learner has
 * chosen, is sent as the name of a partner parameter.
 */
export function sendAttributionEvent(event: AdjustEvent, answer?: string) {
  const code = codes.get(event);
  const partner = answer ? { [answer]: codes.get(answer) ?? '' } : {};
  const sending = code ? attributionClient?.sendEvent(code, partner) : undefined;
  logLocally(SERVICE, event, answer, sending);
}
