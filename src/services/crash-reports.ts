import { settings } from '#/constants/settings';
import { appVersion, osName, osVersion } from '#/platform/device';

import { postToIntake } from './intake';
import { logLocally } from './local-log';
import { makeOutbox } from './outbox';

/** What is known around an error. It is filled on until the report leaves. */
interface Context {
  lines: { timestamp: number; message: string }[];
  attributes: Record<string, string>;
  userId: string;
}

interface Report {
  time: number;
  name: string;
  context: Context;
}

/** A report carries this many of the latest log lines. */
const LINES = 20;

const seconds = () => Date.now() / 1000;

const makeId = () =>
  Array.from({ length: 32 }, () => Math.floor(Math.random() * 16).toString(16)).join('');

/** The address that takes reports, from the key address that the service hands out. */
function intakeOf(dsn: string) {
  const { protocol, username, host, pathname } = new URL(dsn);
  const project = pathname.replaceAll('/', '');
  return `${protocol}//${host}/api/${project}/envelope/?sentry_version=7&sentry_key=${username}`;
}

function toEnvelope({ time, name, context }: Report) {
  const id = makeId();
  const event = {
    event_id: id,
    timestamp: time,
    platform: 'javascript',
    level: 'error',
    release: appVersion,
    environment: settings.ENV,
    exception: { values: [{ type: name, value: name }] },
    breadcrumbs: { values: context.lines },
    tags: { ...context.attributes, os: `${osName}-${osVersion}` },
    user: { id: context.userId },
  };
  return [{ event_id: id }, { type: 'event' }, event]
    .map((part) => JSON.stringify(part))
    .join('\n');
}

const send = makeOutbox<Report>(1, async ([report]) =>
  postToIntake(intakeOf(settings.CRASH_REPORT_DSN), toEnvelope(report!)),
);

let context: Context = { lines: [], attributes: {}, userId: '' };

/** The crash reporter: errors that the app survives, with what was known around them. */
export const crashReports = {
  async log(message: string) {
    context.lines = [...context.lines, { timestamp: seconds(), message }].slice(-LINES);
  },

  /** Attributes that are set next still belong to this error. */
  async recordError(name: string) {
    context = { ...context, attributes: { ...context.attributes } };
    const report = { time: seconds(), name, context };
    const sending = settings.CRASH_REPORT_DSN ? send(report) : undefined;
    logLocally('crash reports', name, context.attributes, sending);
  },

  async setAttribute(name: string, value: string) {
    context.attributes[name] = value;
  },

  async setUserId(id: string) {
    context.userId = id;
  },
};
