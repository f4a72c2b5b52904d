import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { trackingScreen, trackingUserEngagement } from '#/services/tracking';

import type { Tracked } from './records';
import { saveRetentionTracking } from './requests';

/**
 * Reports to analytics that a screen, or a part of one, has opened. When it closes, reports how long it was
 * open.
 */
export function useVisit(name: string, timeField: `engagement_time_${string}`) {
  useEffect(() => {
    const openedAt = Date.now();
    trackingScreen(name);
    return () => trackingUserEngagement({ [timeField]: Date.now() - openedAt });
  }, [name, timeField]);
}

/** Sends a record's `tracking_data` back to the server when the screen that shows the record opens. */
export function useSeenRecord(record: Tracked | null) {
  const dispatch = useDispatch();
  const report = useEffectEvent(() => {
    const data = record?.tracking_data;
    if (data && Object.keys(data).length) dispatch(saveRetentionTracking({ data }));
  });
  useEffect(() => report(), []);
}
