import { settings } from '#/constants/settings';
import { appVersion, osName, osVersion } from '#/platform/device';
import { withoutNulls } from '#/utils/nulls';

import { clubEnv } from '../club-env';
import { GlobalVariable } from '../global-variable';
import { logRequest } from './request-log';
import { currentSession, isSessionOver, whenSessionSettled } from './session';
import { transmit } from './transport';
import type { ApiError, ApiResponse, RawReply } from './types';

/** A record; a member without a value is left out. */
export type Params = object;
/** A record, the text of one, or a form with files. */
export type Body = object | string | FormData;

interface Call {
  method: 'GET' | 'POST' | 'PUT' | 'DELETE';
  /** Where the path lies: beside the learner's road, or straight under the server's address. */
  base: 'learner' | 'server';
  /** Paths that lie under the server's address whatever the base, and may take longer. */
  slow?: readonly string[];
  /** The body goes out as the caller made it. */
  isBodyPlain?: boolean;
  /** A service of others, wherever it lies: it gets neither the token nor who asks. */
  isOutside?: boolean;
  /** The speaking club's service: it takes the token in another form, and signs nobody out. */
  isClub?: boolean;
}

interface Input {
  params?: Params;
  body?: Body;
  /** In place of the one that is held. */
  token?: string;
  keptNulls: readonly string[];
}

/** Milliseconds until a request is given up. */
const TIMEOUT = 30_000;
const SLOW_TIMEOUT = 60_000;

const ACCOUNT_PATHS = ['/auth', '/usersv/api/v1/user'];
const SLOW_POSTS = [
  ...ACCOUNT_PATHS,
  'usersv/api/v1/user/send-otp-all-history',
  '/speech/api/v1/check/kivo-open/asr_en',
  '/speech/api/v1/check/kivo-open/asr_vi',
];

/** The server has ended the sign-in: another device has signed in to the account. */
const FORCED_OUT = [448, 449];

let onForcedOut: (message?: string) => void = () => {};

/** The shell hands over what ends the sign-in and tells the learner. */
export const setForcedSignOut = (handler: typeof onForcedOut) => {
  onForcedOut = handler;
};

/** A request that can go out again, also after a new start of the app: it is plain data, but for a form. */
export interface HeldBack extends Input {
  call: Call;
  path: string;
}

/** Beside the failures, not in them: those go into reports. */
const heldBack = new WeakMap<object, HeldBack>();

let begun: HeldBack | undefined;

/** Sends something, and tells which request it has begun with: the answer may never come. */
export function begin<Reply>(send: () => Promise<Reply>) {
  begun = undefined;
  const reply = send();
  return { reply, request: begun as HeldBack | undefined };
}

/** The request behind a failure. There is none where the server has judged it, or has accepted it. */
export const heldBackBy = (failure: unknown) => heldBack.get(failure as object);

const SIGNED_OUT = [401, ...FORCED_OUT];

const isJudged = ({ status }: RawReply) =>
  status !== undefined && status < 500 && !SIGNED_OUT.includes(status);

/** The members of the body, where it is a record. */
const membersOf = ({ data }: RawReply): Omit<ApiError, 'problem'> =>
  data !== null && typeof data === 'object' && !Array.isArray(data) ? data : {};

/** The body's own `data` keeps its null: that is the server's word for "there is nothing". */
function read(reply: RawReply, keptNulls: readonly string[]): RawReply {
  const body = withoutNulls(reply.data, keptNulls);
  return { ...reply, data: membersOf(reply).data === null ? { ...body!, data: null } : body };
}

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

/** The token goes nowhere else. */
const isOwnServer = (url: string) => isUnder([settings.API_URL, settings.API_PRONOUNCE], url);

/** The error report tells who met the error. */
const mayKnowLearner = (url: string) =>
  isOwnServer(url) || isUnder([settings.WEBHOOK_ERROR_DEV, settings.WEBHOOK_ERROR_PROD], url);

/** What the server wants to know of every request. */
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

/** Lists and records travel as JSON text. */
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
  return `${settings.API_URL.replace(/\/+$/, '')}${root}/${path.replace(/^\/+/, '')}`;
}

/** Set, not appended: a form that is sent a second time must not hold the fields twice. */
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

/** Of the common fields, the club's service wants the version alone. */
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
 * Every request of the app. What it must know of the learner is read once, as it goes out. Rejects
 * with an `ApiError`, or with the `RawReply` of a 401.
 */
async function exchange(call: Call, path: string, input: Input) {
  // A room's token is the only one that outlasts the sign-in.
  const own: HeldBack = { ...input, call, path, token: call.isClub ? input.token : undefined };
  begun = own;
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
      // Before it lets a browser name the type of nothing, an outside service wants to be asked.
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
  const reply = read(received, input.keptNulls);
  const failedWith = <Error extends object>(error: Error) => {
    if (!isJudged(reply)) heldBack.set(error, own);
    return error;
  };

  const isForcedOut = !call.isClub && FORCED_OUT.includes(reply.status ?? 0);
  const told = isForcedOut && { status: reply.status, ...membersOf(reply) };
  if (isSessionOver(session)) {
    await whenSessionSettled();
    throw failedWith<ApiError>({ ...told, url, problem: 'SESSION_ENDED' });
  }
  if (isForcedOut) {
    // A late word about a token that has been given up says nothing about the one held now.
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

/** Sends it for whoever learns now. */
export const sendAgain = ({ call, path, ...input }: HeldBack) => send(call, path, input);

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
  /** Raw: the transport's own reply, for what its headers tell. */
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
    /** The token is for a request that follows a sign-in not yet kept. */
    authPostLearn: <Data = unknown>(path: string, body: Body = {}, token?: string) =>
      send<Data>({ method: 'POST', base: 'server' }, path, { body, token, keptNulls }),

    put: writing({ method: 'PUT', base: 'learner', slow: ACCOUNT_PATHS }),
    authPut: writing({ method: 'PUT', base: 'learner' }),
    authPutLearn: writing({ method: 'PUT', base: 'server' }),
    putLearnDevice: writing({ method: 'PUT', base: 'server', slow: ACCOUNT_PATHS }),

    authDeleteLearn: <Data = unknown>(path: string, params: Params = {}) =>
      send<Data>({ method: 'DELETE', base: 'server' }, path, { params, body: params, keptNulls }),

    /** The speaking club's. A room's token goes in place of the learner's own. */
    club: { get: inClub('GET'), post: inClub('POST'), put: inClub('PUT') },
  };
}

/**
 * The server's interface. Each function resolves with a 2xx reply, whatever its body's `status`,
 * and serves guests too. "Learn" in a name means: straight under the server's address. No reply
 * holds a null, but as the body's own `data`.
 */
export const api = apiOf();

/** The same for a reply whose nulls mean something, named as `withoutNulls` takes them. */
export const apiKeepingNulls = (...names: string[]) => apiOf(names);
