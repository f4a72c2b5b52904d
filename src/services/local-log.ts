/** How far the log looks back. */
const LENGTH = 300;

export interface LogEntry {
  time: number;
  /** The outside service that this would have gone to, or went to. */
  service: string;
  what: string;
  details?: unknown;
}

/** What the app has told outside services in this run, for the debug screen. */
export const localLog: LogEntry[] = [];

export function logLocally(service: string, what: string, details?: unknown) {
  localLog.push({ time: Date.now(), service, what, details });
  if (localLog.length > LENGTH) localLog.shift();
}
