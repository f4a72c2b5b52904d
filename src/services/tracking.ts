import { CRASHLYTICS, GESTURE, WIDGET } from '#/constants/tracking';

import { logEvent } from './analytics';
import { crashReports } from './crash-reports';
import { GlobalVariable } from './global-variable';
import { getCurrentRoute } from './navigation';

type Value = string | number | undefined;

/** What a "gesture" event tells, besides where it happened. */
const GESTURE_FIELDS = [
  'gesture',
  'widget_type',
  'widget_name',
  'widget_id',
  'video_title',
  'video_id',
  'video_index',
  'word_id',
  'word',
  'action',
  'entry_area',
  'entry_area_name',
  'entry_area_id',
  'index_item',
  'num_item',
  'event',
  'phone',
  'name',
  'email',
  'search_keyword',
  'user',
  'error_type',
] as const;

export interface TrackingDataParams extends Partial<
  Record<(typeof GESTURE_FIELDS)[number], Value>
> {
  /** Where it happened. */
  screen_name?: Value;
  /** Anything else is not sent. */
  [dropped: string]: unknown;
}

export interface TrackingErrorParams {
  /** The kind of failure. */
  error_type: string;
  /** The address of the file or request that failed. */
  link?: string;
  /** A control, or a detail such as an exception's text. */
  widget_name?: string;
  /** How long something took. */
  time_response?: number | string;
  /** The route that shows, unless it is given. */
  screen_name?: string;
}

/** Absent for a guest. */
const learner = () => ({ user_id: GlobalVariable.userId ?? undefined });

/** A screen has shown. */
export const trackingScreen = (name_screen: string, previous_screen?: string) =>
  logEvent('screen_show', { name_screen, previous_screen, ...learner() });

/** The learner has done something to a control. */
export const trackingData = (params: TrackingDataParams) =>
  logEvent('gesture', {
    name_screen: params.screen_name,
    ...Object.fromEntries(GESTURE_FIELDS.map((field) => [field, params[field]])),
    ...learner(),
  });

/**
 * The learner has pressed a button, both named as analytics know them. `widget_id` tells apart those of
 * one name.
 */
export const trackPress = (screen_name: string, widget_name: string, widget_id?: Value) =>
  trackingData({
    screen_name,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name,
    widget_id,
  });

/** Milliseconds spent on a step, in a field named for it: "engagement_time_msec_age". */
export const trackingUserEngagement = (record: Record<string, Value>) =>
  logEvent('user_engagement_log', { ...record, ...learner() });

export const newEventLog = (name: string) => logEvent(name);

/** The reporter joins what it is told after an error to that error, so the order counts. */
async function fileReport(params: TrackingErrorParams) {
  const { error_type, link, widget_name, time_response, screen_name } = params;
  await crashReports.log(CRASHLYTICS.ERROR);
  await crashReports.recordError(error_type);
  await crashReports.setAttribute(CRASHLYTICS.ERROR_TYPE, error_type);
  await crashReports.setAttribute(CRASHLYTICS.LINK, link ?? '');
  await crashReports.setAttribute(CRASHLYTICS.WIDGET, widget_name ?? '');
  await crashReports.setAttribute(CRASHLYTICS.TIME_RESPONSE, String(time_response || ''));
  await crashReports.setUserId(String(GlobalVariable.userId ?? GlobalVariable.deviceId ?? ''));
  await crashReports.setAttribute(CRASHLYTICS.SCREEN, screen_name || getCurrentRoute() || '');
}

let filing = Promise.resolve();

/** Reports a failure that the app survives. Reports are filed one after the other. */
export function trackingError(params: TrackingErrorParams) {
  filing = filing.then(() => fileReport(params)).catch(() => {});
}

/** The bot of a conversation has given no answer. */
export const onCannotGetResponseBot = () => trackingError({ error_type: 'bot_response_fail' });
