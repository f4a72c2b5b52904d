/** How many entries the log keeps. */
const LENGTH = 300;

export interface LogEntry {
  time: number;
  /** The outside service that the entry was meant for. */
  service: string;
  what: string;
  details?: unknown;
  /**
   * `kept` means that nothing is sent, for example because this build has no key for the service. The data
   * exists only in this entry.
   */
  outcome: 'kept' | 'sending' | 'sent' | 'failed';
}

/** What the app has reported to outside services since it started, for the debug screen. */
export const localLog: LogEntry[] = [];

/** Adds an entry to the log. `sending` is the call to the service. Leave it out if nothing is sent. */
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
