import { GlobalVariable } from './global-variable';
import { logLocally } from './local-log';

type Value = string | number | undefined;

export interface TrackingDataParams {
  screen_name?: Value;
  gesture?: Value;
  widget_type?: Value;
  widget_name?: Value;
  widget_id?: Value;
  [field: string]: Value;
}

export interface TrackingErrorParams {
  error_type: string;
  link?: string;
  widget_name?: string;
  time_response?: Value;
  screen_name?: string;
}

export function trackingScreen(name_screen: string, previous_screen?: string) {
  const user_id = GlobalVariable.userId ?? undefined;
  logLocally('analytics', 'screen_show', { name_screen, previous_screen, user_id });
}

export function trackingData(params: TrackingDataParams) {
  logLocally('analytics', 'gesture', { ...params, user_id: GlobalVariable.userId ?? undefined });
}

export function trackingUserEngagement(record: Record<string, Value>) {
  const user_id = GlobalVariable.userId ?? undefined;
  logLocally('analytics', 'user_engagement_log', { ...record, user_id });
}

export const newEventLog = (name: string) => logLocally('analytics', name);

export const trackingError = (params: TrackingErrorParams) =>
  logLocally('crash reports', params.error_type, params);
