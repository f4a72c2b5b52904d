import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';

import { trackingScreen, trackingUserEngagement } from '#/services/tracking';

import type { Tracked } from './records';
import { saveRetentionTracking } from './requests';

/** Tells analytics that a screen has shown, or a part of one, and in the end for how long. */
export function useVisit(name: string, timeField: `engagement_time_${string}`) {
  useEffect(() => {
    const openedAt = Date.now();
    trackingScreen(name);
    return () => trackingUserEngagement({ [timeField]: Date.now() - openedAt });
  }, [name, timeField]);
}

/** Gives the server back what it wants to know again of a record, once its screen shows it. */
export function useSeenRecord(record: Tracked | null) {
  const dispatch = useDispatch();
  const report = useEffectEvent(() => {
    const data = record?.tracking_data;
    if (data && Object.keys(data).length) dispatch(saveRetentionTracking({ data }));
  });
  useEffect(() => report(), []);
}
