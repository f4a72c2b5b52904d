import { CRASHLYTICS, GESTURE, WIDGET } from '#/constants/tracking';

import { logEvent } from './analytics';
import { crashReports } from './crash-reports';
import { GlobalVariable } from './global-variable';
import { getCurrentRoute } from './navigation';

type Value = string | number | undefined;

/** The fields of a "gesture" event, besides the screen. */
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
  screen_name?: Value;
  /** Other fields are accepted but not sent. */
  [dropped: string]: unknown;
}

export interface TrackingErrorParams {
  error_type: string;
  /** The address of the file or request that failed. */
  link?: string;
  /** Details of the failure, such as an exception's text. */
  widget_name?: string;
  /** How long the server took to answer, in milliseconds. */
  time_response?: number | string;
  /** The name of the screen. Default: the current route. */
  screen_name?: string;
}

/** The learner's id. Absent for a guest. */
const learner = () => ({ user_id: GlobalVariable.userId ?? undefined });

/** Reports that a screen has been shown. */
export const trackingScreen = (name_screen: string, previous_screen?: string) =>
  logEvent('screen_show', { name_screen, previous_screen, ...learner() });

/** Reports what the learner has done to a control. */
export const trackingData = (params: TrackingDataParams) =>
  logEvent('gesture', {
    name_screen: params.screen_name,
    ...Object.fromEntries(GESTURE_FIELDS.map((field) => [field, params[field]])),
    ...learner(),
  });

/**
 * Reports that the learner has pressed a button. The names are those that analytics use. `widget_id`
 * distinguishes buttons with the same name.
 */
export const trackPress = (screen_name: string, widget_name: string, widget_id?: Value) =>
  trackingData({
    screen_name,
    gesture: GESTURE.TAP,
    widget_type: WIDGET.BUTTON,
    widget_name,
    widget_id,
  });

/**
 * Reports how many milliseconds the learner has spent on a screen or question, which the field's name
 * identifies: `{ engagement_time_msec_age: 1200 }`.
 */
export const trackingUserEngagement = (record: Record<string, Value>) =>
  logEvent('user_engagement_log', { ...record, ...learner() });

export const newEventLog = (name: string) => logEvent(name);

/**
 * Files the report of an error. The order matters: attributes that are set after `recordError` become part
 * of its report.
 */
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

/**
 * Reports a failure that the app survives. Reports are filed one after another, so that their attributes
 * don't mix.
 */
export function trackingError(params: TrackingErrorParams) {
  filing = filing.then(() => fileReport(params)).catch(() => {});
}

export const onCannotGetResponseBot = () => trackingError({ error_type: 'bot_response_fail' });
