import { loggedRequests, type LoggedRequest } from '#/services/http/request-log';
import { localLog, type LogEntry } from '#/services/local-log';
import { loggedActions, type LoggedAction } from '#/store/action-log';

export type Tone = 'good' | 'bad' | 'plain';

/** One line of a log, and what stands behind it. */
export interface LogRow {
  key: string;
  time: number;
  /** A short word on the kind of entry, where there are several. */
  tag: string;
  title: string;
  /** What has become of it. */
  note: string;
  tone: Tone;
  /** By heading. */
  details: Record<string, unknown>;
}

const toneOfRequest = ({ status, problem }: LoggedRequest): Tone => {
  if (problem) return 'bad';
  return status === undefined ? 'plain' : 'good';
};

/** The server refuses many things with a friendly 200: its own code says more. */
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

/** What each log holds at this moment, newest first. */
export const readLog = {
  Requests: () => loggedRequests.map(fromRequest).reverse(),
  Actions: () => loggedActions.map(fromAction).reverse(),
  Services: () => localLog.map(fromReport).reverse(),
};

export type LogName = keyof typeof readLog;

/** Every word must occur somewhere in the line. */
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

/** An entry as a text that people can send to each other. */
export const entryAsText = (row: LogRow) =>
  [
    `${row.tag} ${row.title}`.trim(),
    `${new Date(row.time).toISOString()}  ${row.note}`,
    ...sectionsOf(row).map(([heading, value]) => `\n${heading}\n${legibly(value)}`),
  ].join('\n');
