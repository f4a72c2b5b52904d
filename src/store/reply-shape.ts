import { call, delay, race } from 'redux-saga/effects';
import type * as valibot from 'valibot';

import { loadValibot } from '#/platform/start-up/valibot';
import { currentSession, isSessionOver } from '#/services/http/session';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

export type Valibot = typeof valibot;

/**
 * What a reply's `data` must be like: `(v) => v.object({ stages: v.array(…) })`. Name only what a
 * screen can't do without; all other fields pass. The library is handed in because workers load at
 * start, and it is too large for that.
 */
export type Shape = (v: Valibot) => valibot.GenericSchema;

/** A list of records, which may be missing. */
export const records: Shape = (v) => v.optional(v.array(v.object({})));

/** Milliseconds for which a reply waits for the library, before it goes on unchecked. */
const PATIENCE = 2000;

/** Begins to fetch the library. The steps that it gives throw where a reply is of another shape. */
export function prepareCheck(shape: Shape) {
  const session = currentSession();
  const loading = loadValibot().catch(() => undefined);

  return function* check({ data, url }: ApiResponse): Generator<unknown, void, never> {
    const { v }: { v?: Valibot } = yield race({
      v: call(() => loading),
      isLate: delay(PATIENCE),
    }) as never;
    // The learner may have signed out during that wait.
    if (isSessionOver(session)) throw { url, problem: 'SESSION_ENDED' } satisfies Failure;

    const issue = v?.safeParse(shape(v), data, { abortEarly: true }).issues?.[0];
    if (!v || !issue) return;

    // Without the value and the query: both may tell of the learner.
    const field = v.getDotPath(issue) ?? 'data';
    const fault = issue.input === undefined ? 'missing' : `no ${issue.expected}`;
    const cause = `${url.split('?')[0]}: ${field} is ${fault}`;
    reportProblem('reply', new Error(cause));
    throw { url, cause } satisfies Failure;
  };
}
