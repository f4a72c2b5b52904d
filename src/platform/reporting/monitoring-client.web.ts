import type { MonitoringClient } from './monitoring-client';

/** The service is for the phone apps. */
export const monitoringClient = undefined as MonitoringClient | undefined;
