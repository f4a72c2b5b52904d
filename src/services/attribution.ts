import { STORAGE } from '#/constants/interface';
import { settings } from '#/constants/settings';
import type { AdjustEvent } from '#/constants/tracking';
import { attributionClient, type AttributionData } from '#/platform/reporting/attribution-client';
import { getStorage, saveToStorage } from '#/platform/storage';

import { logLocally } from './local-log';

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

const SERVICE = 'attribution';

/**
 * Starts the service that finds out where the install came from. What it reports is kept on the
 * device, then handed on. Returns the function that ends it.
 */
export function startAttribution(onReport: (data: AttributionData) => void): () => void {
  const keep = async (data: AttributionData) => {
    await saveToStorage(STORAGE.adjust, JSON.stringify(data));
    onReport(data);
  };
  logLocally(SERVICE, 'start', undefined, attributionClient?.start(keep));
  return () => void attributionClient?.stop().catch(() => {});
}

/** The codes of events and level answers, which the service issues: "NAME=code,NAME=code". */
const codes = new Map(
  settings.ADJUST_EVENT_CODES.split(',').map((pair) => {
    const [name = '', code = ''] = pair.split('=');
    return [name.trim(), code.trim()] as const;
  }),
);

/**
 * Tells the service what its advertisements have led to. The self-rated level travels as a partner
 * parameter: its key names the answer.
 */
export function sendAttributionEvent(event: AdjustEvent, answer?: string) {
  const code = codes.get(event);
  const partner = answer ? { [answer]: codes.get(answer) ?? '' } : {};
  const sending = code ? attributionClient?.sendEvent(code, partner) : undefined;
  logLocally(SERVICE, event, answer, sending);
}
