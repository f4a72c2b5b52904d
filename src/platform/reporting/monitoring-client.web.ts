import type { MonitoringClient } from './monitoring-client';

/** The service only monitors the phone apps. */
export const monitoringClient = undefined as MonitoringClient | undefined;
