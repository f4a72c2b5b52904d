import { loggedRequests, type LoggedRequest } from '#/services/http/request-log';
import { localLog, type LogEntry } from '#/services/local-log';
import { loggedActions, type LoggedAction } from '#/store/action-log';

export type Tone = 'good' | 'bad' | 'plain';

/** A row in the list of a log, with the details that are shown when it is opened. */
export interface LogRow {
  key: string;
  time: number;
  /** The kind of entry, in a word. Empty if the log has only one kind. */
  tag: string;
  title: string;
  /** The outcome, such as the status of a request. */
  note: string;
  tone: Tone;
  /** The details, by their headings. */
  details: Record<string, unknown>;
}

const toneOfRequest = ({ status, problem }: LoggedRequest): Tone => {
  if (problem) return 'bad';
  return status === undefined ? 'plain' : 'good';
};

/**
 * The status in the reply's body. The server sends many refusals with the HTTP status 200, so only the
 * status in the body reveals them.
 */
const ownStatus = ({ reply }: LoggedRequest) => (reply as { status?: unknown } | null)?.status;

function noteOfRequest(request: LoggedRequest) {
  const { status, problem, duration } = request;
  if (duration === undefined) return 'waiting';
  const own = ownStatus(request);
  const codes = [status ?? problem, own !== status && own].filter(Boolean).join(' / ');
  return `${codes}  ·  ${duration} ms`;
}

const fromRequest = (request: LoggedRequest): LogRow => ({
  key: `request-${request.id}`,
  time: request.time,
  tag: request.method,
  title: request.path.replace(/^https?:\/\/[^/]+/, ''),
  note: noteOfRequest(request),
  tone: toneOfRequest(request),
  details: {
    Address: request.path,
    Query: request.query,
    Body: request.body,
    Reply: request.reply,
    Headers: request.headers,
  },
});

const fromAction = ({ time, type, changed }: LoggedAction, index: number): LogRow => ({
  key: `action-${time}-${index}`,
  time,
  tag: '',
  title: type,
  note: changed.length > 0 ? `changed ${changed.join(', ')}` : 'changed nothing',
  tone: changed.length > 0 ? 'good' : 'plain',
  details: { 'Changed slices': changed },
});

const OUTCOMES: Record<LogEntry['outcome'], { note: string; tone: Tone }> = {
  kept: { note: 'not available: only noted', tone: 'plain' },
  sending: { note: 'on its way', tone: 'plain' },
  sent: { note: 'sent', tone: 'good' },
  failed: { note: 'not sent', tone: 'bad' },
};

const fromReport = (
  { time, service, what, details, outcome }: LogEntry,
  index: number,
): LogRow => ({
  key: `report-${time}-${index}`,
  time,
  tag: service,
  title: what,
  ...OUTCOMES[outcome],
  details: { Told: details },
});

/** Returns the current rows of each log, newest first. */
export const readLog = {
  Requests: () => loggedRequests.map(fromRequest).reverse(),
  Actions: () => loggedActions.map(fromAction).reverse(),
  Services: () => localLog.map(fromReport).reverse(),
};

export type LogName = keyof typeof readLog;

/** Returns the rows that contain every word of the query. */
export function searchRows(rows: LogRow[], query: string) {
  const words = query.toLowerCase().split(/\s+/);
  return rows.filter(({ tag, title, note }) => {
    const line = `${tag} ${title} ${note}`.toLowerCase();
    return words.every((word) => line.includes(word));
  });
}

export const legibly = (value: unknown) =>
  typeof value === 'string' ? value : JSON.stringify(value, null, 2);

const hasContent = (value: unknown) =>
  value !== undefined && value !== null && legibly(value) !== '{}' && value !== '';

export const sectionsOf = ({ details }: LogRow) =>
  Object.entries(details).filter(([, value]) => hasContent(value));

/** Returns an entry as a text that can be copied and sent to somebody. */
export const entryAsText = (row: LogRow) =>
  [
    `${row.tag} ${row.title}`.trim(),
    `${new Date(row.time).toISOString()}  ${row.note}`,
    ...sectionsOf(row).map(([heading, value]) => `\n${heading}\n${legibly(value)}`),
  ].join('\n');
