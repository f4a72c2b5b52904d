/** How far the log looks back. */
const LENGTH = 300;

export interface LogEntry {
  time: number;
  /** The outside service that this was for. */
  service: string;
  what: string;
  details?: unknown;
  /** "kept": the service is not available in this build, and all there is of it is this entry. */
  outcome: 'kept' | 'sending' | 'sent' | 'failed';
}

/** What the app had to tell outside services in this run, for the debug screen. */
export const localLog: LogEntry[] = [];

/** `sending` ends when the service has it; without it nothing is sent. */
export function logLocally(
  service: string,
  what: string,
  details?: unknown,
  sending?: Promise<unknown>,
) {
  const entry: LogEntry = {
    time: Date.now(),
    service,
    what,
    details,
    outcome: sending ? 'sending' : 'kept',
  };
  sending?.then(
    () => (entry.outcome = 'sent'),
    () => (entry.outcome = 'failed'),
  );
  localLog.push(entry);
  if (localLog.length > LENGTH) localLog.shift();
}
