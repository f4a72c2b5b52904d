import { settings } from '#/constants/settings';
import { appVersion, osName, osVersion } from '#/platform/device';
import { stackFrames } from '#/utils/stack-frames';

import { GlobalVariable } from './global-variable';
import { postToIntake } from './intake';
import { logLocally } from './local-log';
import { makeOutbox } from './outbox';

/** What is known about the app at the time of an error. More may be added until the report is sent. */
interface Context {
  lines: { timestamp: number; message: string }[];
  attributes: Record<string, string>;
  userId: string;
}

interface Report {
  time: number;
  level: 'error' | 'fatal';
  error: { name: string; message: string; stack?: string };
  context: Context;
}

/** How many of the latest log lines a report contains. */
const LINES = 20;

const seconds = () => Date.now() / 1000;

const makeId = () =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

/** The URL that accepts reports. It is made from the DSN, the address with a key that the service issues. */
function intakeOf(dsn: string) {
  const { protocol, username, host, pathname } = new URL(dsn);
  const project = pathname.replaceAll('/', '');
  return `${protocol}//${host}/api/${project}/envelope/?sentry_version=7&sentry_key=${username}`;
}

function toEnvelope({ time, level, error, context }: Report) {
  const id = makeId();
  const frames = stackFrames(error.stack);
  const stacktrace = frames.length > 0 ? { frames } : undefined;
  const event = {
    event_id: id,
    timestamp: time,
    platform: 'javascript',
    level,
    release: appVersion,
    environment: settings.ENV,
    exception: { values: [{ type: error.name, value: error.message, stacktrace }] },
    breadcrumbs: { values: context.lines },
    tags: { ...context.attributes, os: `${osName}-${osVersion}` },
    user: { id: context.userId },
  };
  return [{ event_id: id }, { type: 'event' }, event]
    .map((part) => JSON.stringify(part))
    .join('\n');
}

const post = async (report: Report) =>
  postToIntake(intakeOf(settings.CRASH_REPORT_DSN), toEnvelope(report), report.level === 'fatal');

const send = makeOutbox<Report>(1, ([report]) => post(report!));

function file(report: Report) {
  // A fatal error is reported without delay, because the app is about to restart.
  const leave = report.level === 'fatal' ? post : send;
  const sending = settings.CRASH_REPORT_DSN ? leave(report) : undefined;
  logLocally('crash reports', report.error.name, report.context.attributes, sending);
}

/**
 * Turns anything that was thrown into an error. Requests fail with plain records, of which only the message
 * is kept.
 */
function toError(thrown: unknown): Report['error'] {
  if (thrown instanceof Error) return thrown;
  const { message } = Object(thrown) as { message?: unknown };
  return { name: 'Error', message: String(message ?? thrown) };
}

let context: Context = { lines: [], attributes: {}, userId: '' };

/** Sends errors to the crash-reporting service, together with what was known when they happened. */
export const crashReports = {
  async log(message: string) {
    context.lines = [...context.lines, { timestamp: seconds(), message }].slice(-LINES);
  },

  /**
   * Reports an error by its name. Attributes that are set right afterwards still become part of the report.
   */
  async recordError(name: string) {
    context = { ...context, attributes: { ...context.attributes } };
    file({ time: seconds(), level: 'error', error: { name, message: name }, context });
  },

  /** Reports anything that was thrown, with its stack. Only the given attributes are sent with it. */
  recordThrown(thrown: unknown, level: Report['level'], attributes: Context['attributes']) {
    const userId = String(GlobalVariable.userId ?? GlobalVariable.deviceId ?? '');
    const around = { lines: context.lines, attributes, userId };
    file({ time: seconds(), level, error: toError(thrown), context: around });
  },

  async setAttribute(name: string, value: string) {
    context.attributes[name] = value;
  },

  async setUserId(id: string) {
    context.userId = id;
  },
};
