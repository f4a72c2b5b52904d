import { settings } from '#/constants/settings';
import { appVersion, osName, osVersion } from '#/platform/device';
import { withoutNulls } from '#/utils/nulls';

import { clubEnv } from '../club-env';
import { GlobalVariable } from '../global-variable';
import { logRequest } from './request-log';
import { currentSession, isSessionOver, whenSessionSettled } from './session';
import { transmit } from './transport';
import type { ApiError, ApiResponse, RawReply } from './types';

/** The parameters of a query. Members without a value are left out. */
export type Params = object;
/** A record, a record as JSON text, or a form with files. */
export type Body = object | string | FormData;

interface Call {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /**
   * `server`: the path is appended to the server's address. `learner`: the path gets the prefix
   * `/kivo/api/v1` or, for a guest, `/kivo/api/v1/kivo-open`.
   */
  base: 'learner' | 'server';
  /**
   * Paths that get a longer timeout. They are always appended to the server's address, whatever `base` says.
   */
  slow?: readonly string[];
  /** The body is sent exactly as the caller made it, without the common fields. */
  isBodyPlain?: boolean;
  /**
   * Another company's service. It gets neither the token nor the learner's id, even if our own server stands
   * in for it.
   */
  isOutside?: boolean;
  /**
   * The speaking club's service. It expects the token in another form, and its replies never sign the
   * learner out.
   */
  isClub?: boolean;
}

interface Input {
  params?: Params;
  body?: Body;
  /** Sent instead of the learner's token. */
  token?: string;
  keptNulls: readonly string[];
  /** Whether the reply counts even if somebody has signed in or out since. */
  isLasting?: boolean;
}

/** How long a request may take, in milliseconds. */
const TIMEOUT = 30_000;
const SLOW_TIMEOUT = 60_000;

const ACCOUNT_PATHS = ['/auth', '/usersv/api/v1/user'];
const SLOW_POSTS = [
  ...ACCOUNT_PATHS,
  'usersv/api/v1/user/send-otp-all-history',
  '/speech/api/v1/check/kivo-open/asr_en',
  '/speech/api/v1/check/kivo-open/asr_vi',
];

/**
 * The statuses with which the server ends a sign-in, because another device has signed in to the account.
 */
const FORCED_OUT = [448, 449];

let onForcedOut: (message?: string) => void = () => {};

/** Sets the function that signs the learner out and tells them why. The app provides it at the start. */
export const setForcedSignOut = (handler: typeof onForcedOut) => {
  onForcedOut = handler;
};

/**
 * A request that hasn't been sent yet, or has to be sent again. It is plain data, which can be stored, unless
 * its body is a form.
 */
export interface Draft extends Input {
  call: Call;
  path: string;
}

let drafting: { draft?: Draft } | undefined;

/**
 * Returns the request that `send` would start, without sending it. `send` must start it before its first
 * `await`.
 */
export function draft(send: () => Promise<unknown>) {
  const desk: typeof drafting = {};
  drafting = desk;
  try {
    send().catch(() => {});
  } finally {
    drafting = undefined;
  }
  if (!desk.draft) throw new Error('The request must start before the first await.');
  return desk.draft;
}

/** The failures of requests that the server has neither accepted nor refused. */
const undecided = new WeakSet<object>();

export const isUndecided = (failure: object) => undecided.has(failure);

const SIGNED_OUT = [401, ...FORCED_OUT];

const isJudged = ({ status }: RawReply) =>
  status !== undefined && status < 500 && !SIGNED_OUT.includes(status);

/** The members of the reply's body, if that is a record. */
const membersOf = ({ data }: RawReply): Omit<ApiError, 'problem'> =>
  data !== null && typeof data === 'object' && !Array.isArray(data) ? data : {};

const originOf = (url: string) => {
  try {
    return new URL(url).origin;
  } catch {
    return undefined;
  }
};

const isUnder = (addresses: string[], url: string) => {
  const origin = originOf(url);
  return origin !== undefined && addresses.some((address) => originOf(address) === origin);
};

/** Whether an address belongs to our own servers. No other server gets the token. */
const isOwnServer = (url: string) => isUnder([settings.API_URL, settings.API_PRONOUNCE], url);

/**
 * Whether an address may receive the learner's id. Besides our own servers, the webhook for error reports
 * may.
 */
const mayKnowLearner = (url: string) =>
  isOwnServer(url) || isUnder([settings.WEBHOOK_ERROR_DEV, settings.WEBHOOK_ERROR_PROD], url);

/**
 * Fields that nearly all requests to our own servers contain. The speaking club gets only the app's version.
 */
const commonFields = () => ({
  app_user_id: GlobalVariable.userId ?? undefined,
  app_device_id: GlobalVariable.deviceId,
  app_v: appVersion,
  app_user_tier: GlobalVariable.app_user_tier,
});

const platform = `${osName}-${osVersion}`;

const queryOf = (fields: Record<string, unknown>) =>
  Object.entries(fields)
    .map(
      ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value ?? ''))}`,
    )
    .join('&');

const append = (path: string, query: string) =>
  query ? `${path}${path.includes('?') ? '&' : '?'}${query}` : path;

function withCommonQuery(path: string) {
  const { app_user_tier, ...fields } = commonFields();
  return append(path, queryOf({ ...fields, platform, app_user_tier }));
}

/** Builds the query from the parameters. Lists and records are sent as JSON text. */
const paramsQuery = (params: Params = {}) =>
  queryOf(
    Object.fromEntries(
      Object.entries(params)
        .filter(([, value]) => value !== undefined && value !== null)
        .map(([name, value]) => [name, typeof value === 'object' ? JSON.stringify(value) : value]),
    ),
  );

function addressOf(base: Call['base'], path: string) {
  if (/^https?:\/\//i.test(path)) return path;
  const openPath = GlobalVariable.accessToken ? '' : '/kivo-open';
  const root = base === 'server' ? '' : `/kivo/api/v1${openPath}`;
  return `${settings.API_URL}${root}/${path.replace(/^\/+/, '')}`;
}

/**
 * Adds the common fields to a form. They are set, not appended, so that a form that is sent again doesn't
 * contain them twice.
 */
function addToForm(form: FormData) {
  for (const [name, value] of Object.entries({ ...commonFields(), platform })) {
    if (value !== undefined) form.set(name, String(value));
  }
  return form;
}

function withCommonFields(body: Body) {
  if (body instanceof FormData) return addToForm(body);
  if (typeof body !== 'string') return JSON.stringify({ ...body, ...commonFields() });
  try {
    return JSON.stringify({ ...JSON.parse(body), ...commonFields() });
  } catch {
    return body;
  }
}

/** The only common field that the club's service expects. */
const clubFields = () => ({ app_v: clubEnv.globalVariant?.app_v ?? '' });

function withClubFields(fields: object) {
  if (!(fields instanceof FormData)) return { ...fields, ...clubFields() };
  fields.set('app_v', clubFields().app_v);
  return fields;
}

const heldToken = ({ isClub }: Call) => {
  if (!isClub) return GlobalVariable.accessToken;
  const token = clubEnv.globalVariant?.accessToken;
  return token && `Bearer ${token}`;
};

const asSent = (body: Body) =>
  typeof body === 'string' || body instanceof FormData ? body : JSON.stringify(body);

/**
 * Sends a request. All functions of `api` use this. The learner's token and id are read at the start,
 * because they may change before the reply comes. Rejects with an `ApiError`, or with the `RawReply` of a
 * 401.
 */
async function exchange(call: Call, path: string, input: Input) {
  if (drafting) {
    // When the draft is sent, it gets the token that is current then. Only a club room's token is kept,
    // because it stays valid after a sign-out.
    drafting.draft = { ...input, call, path, token: call.isClub ? input.token : undefined };
    throw new Error('This is only a draft.');
  }
  const isSlow = call.slow?.includes(path) ?? false;
  const address = addressOf(isSlow ? 'server' : call.base, path);
  const isKnown = !call.isOutside && !call.isClub && mayKnowLearner(address);
  const isOwn = !call.isOutside && isOwnServer(address);
  const token = isOwn ? input.token || heldToken(call) : undefined;
  const session = currentSession();

  const shape = isKnown && !call.isBodyPlain ? withCommonFields : asSent;
  const body = input.body && shape(input.body);
  const transmission = {
    method: call.method,
    url: append(isKnown ? withCommonQuery(address) : address, paramsQuery(input.params)),
    headers: {
      Accept: 'application/json',
      // An outside service gets no content type if there is no body. With that header, browsers would send a
      // preflight request first.
      ...((isKnown || body) &&
        !(body instanceof FormData) && { 'Content-Type': 'application/json;charset=utf-8' }),
      ...(token && { Authorization: token }),
    },
    body,
    timeout: isSlow ? SLOW_TIMEOUT : TIMEOUT,
  };
  const url = isKnown ? withCommonQuery(path) : path;
  const logReply = logRequest(transmission);
  const received = await transmit(transmission);
  logReply(received);
  const reply: RawReply = { ...received, data: withoutNulls(received.data, input.keptNulls) };
  const failedWith = <Error extends object>(error: Error) => {
    if (!isJudged(reply)) undecided.add(error);
    return error;
  };

  const isForcedOut = !call.isClub && FORCED_OUT.includes(reply.status ?? 0);
  const told = isForcedOut && { status: reply.status, ...membersOf(reply) };
  if (!input.isLasting && isSessionOver(session)) {
    await whenSessionSettled();
    throw failedWith<ApiError>({ ...told, url, problem: 'SESSION_ENDED' });
  }
  if (isForcedOut) {
    // Only a reply about the current token signs the learner out, not one about an older token.
    if (token && token === GlobalVariable.accessToken) {
      onForcedOut(membersOf(reply).message);
      await whenSessionSettled();
    }
    throw failedWith<ApiError>({ ...told, url });
  }
  if (reply.status === 401) throw failedWith(reply);
  if (reply.problem) {
    throw failedWith<ApiError>({ ...membersOf(reply), url, problem: reply.problem });
  }
  return { reply, url };
}

async function send<Data>(call: Call, path: string, input: Input) {
  const { reply, url } = await exchange(call, path, input);
  return { ...membersOf(reply), url } as ApiResponse<Data>;
}

/**
 * Sends a request on behalf of the current learner. If they sign out before the reply comes, the caller has to
 * find out whose it is.
 */
export const sendDraft = ({ call, path, ...input }: Draft) =>
  send(call, path, { ...input, isLasting: true });

function apiOf(keptNulls: readonly string[] = []) {
  const reading =
    (call: Omit<Call, 'method'>) =>
    <Data = unknown>(path: string, params?: Params) =>
      send<Data>({ method: 'GET', ...call }, path, { params, keptNulls });

  const writing =
    (call: Call) =>
    <Data = unknown>(path: string, body: Body = {}) =>
      send<Data>(call, path, { body, keptNulls });

  const inClub =
    (method: 'GET' | 'POST' | 'PUT') =>
    <Data = unknown>(path: string, fields: object = {}, token?: string) => {
      const given = withClubFields(fields);
      const input = method === 'GET' ? { params: given } : { body: given };
      return send<Data>({ method, base: 'server', isClub: true }, path, {
        ...input,
        token,
        keptNulls,
      });
    };

  const GET: Call = { method: 'GET', base: 'learner', slow: ACCOUNT_PATHS };

  function get<Data = unknown>(path: string, params?: Params): Promise<ApiResponse<Data>>;
  /** With `isRaw`, resolves with the transport's reply, which contains the headers. */
  function get(path: string, params: Params | undefined, isRaw: true): Promise<RawReply>;
  async function get(path: string, params?: Params, isRaw = false) {
    const input = { params, keptNulls };
    return isRaw ? (await exchange(GET, path, input)).reply : send(GET, path, input);
  }

  return {
    get,
    authGet: reading({ base: 'learner' }),
    authGetLearn: reading({ base: 'server' }),
    getLearn: reading({ base: 'server' }),
    getLearnDevice: reading({ base: 'server', slow: ACCOUNT_PATHS }),
    getOutside: reading({ base: 'server', isOutside: true }),

    post: writing({ method: 'POST', base: 'learner', slow: SLOW_POSTS }),
    authPost: writing({ method: 'POST', base: 'learner' }),
    postLearn: writing({ method: 'POST', base: 'server', isBodyPlain: true }),
    /** If a `token` is given, it is sent instead of the learner's. */
    authPostLearn: <Data = unknown>(path: string, body: Body = {}, token?: string) =>
      send<Data>({ method: 'POST', base: 'server' }, path, { body, token, keptNulls }),

    put: writing({ method: 'PUT', base: 'learner', slow: ACCOUNT_PATHS }),
    authPut: writing({ method: 'PUT', base: 'learner' }),
    authPutLearn: writing({ method: 'PUT', base: 'server' }),
    putLearnDevice: writing({ method: 'PUT', base: 'server', slow: ACCOUNT_PATHS }),

    authDeleteLearn: <Data = unknown>(path: string, params: Params = {}) =>
      send<Data>({ method: 'DELETE', base: 'server' }, path, { params, body: params, keptNulls }),

    /** Requests to the speaking club's service. A room's token replaces the learner's. */
    club: { get: inClub('GET'), post: inClub('POST'), put: inClub('PUT') },
  };
}

/**
 * The server's API. All functions work for guests too. They resolve with every 2xx reply, whatever the
 * `status` in its body says. "Learn" in a name means that the path is appended directly to the server's
 * address. Replies contain no nulls.
 */
export const api = apiOf();

/** Like `api`, but keeps the nulls with the given names. `withoutNulls` explains how to write them. */
export const apiKeepingNulls = (...names: string[]) => apiOf(names);
