import { settings } from '#/constants/settings';
import { getDeviceId } from '#/platform/device';

import { GlobalVariable } from './global-variable';
import { postToIntake } from './intake';
import { logLocally } from './local-log';
import { makeOutbox } from './outbox';

type Fields = Record<string, string | number | undefined>;

interface AnalyticsEvent {
  name: string;
  params: Fields;
  timestamp_micros: number;
}

/** The largest number of events that the service accepts in one request. */
const BATCH_SIZE = 25;

const send = makeOutbox<AnalyticsEvent>(BATCH_SIZE, async (events) =>
  postToIntake(
    settings.ANALYTICS_URL,
    JSON.stringify({
      client_id: await getDeviceId(),
      user_id: GlobalVariable.userId?.toString(),
      events,
    }),
  ),
);

/** Sends an analytics event in the background. Fields without a value are left out. */
export function logEvent(name: string, fields: Fields = {}) {
  const params = Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null),
  );
  const event = { name, params, timestamp_micros: Date.now() * 1000 };
  logLocally('analytics', name, params, settings.ANALYTICS_URL ? send(event) : undefined);
}
