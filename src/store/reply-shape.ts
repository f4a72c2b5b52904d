import type * as valibot from 'valibot';

import { loadValibot } from '#/platform/start-up/valibot';
import type { ApiResponse, Failure } from '#/services/http/types';
import { reportProblem } from '#/services/problems';

export type Valibot = typeof valibot;

/**
 * The schema of a reply's `data`: `(v) => v.object({ stages: v.array(…) })`. Name only what a screen can't
 * do without. All other fields pass unchecked. The validation library is a parameter because it is too large
 * to load at the app's start.
 */
export type Shape = (v: Valibot) => valibot.GenericSchema;

/** An optional list of records. */
export const records: Shape = (v) => v.optional(v.array(v.object({})));

/** How long a reply waits for the validation library to load, in milliseconds. Then it is used unchecked. */
const PATIENCE = 2000;

/**
 * Starts to load the validation library, and returns a function that checks a reply. It throws a `Failure` if
 * the reply has another shape.
 */
export function prepareCheck(shape: Shape) {
  const loading = loadValibot().catch(() => undefined);

  return async function check({ data, url }: ApiResponse) {
    const v = await new Promise<Valibot | void>((resolve) => {
      const patience = setTimeout(resolve, PATIENCE);
      loading.then(resolve).finally(() => clearTimeout(patience));
    });
    const issue = v?.safeParse(shape(v), data, { abortEarly: true }).issues?.[0];
    if (!v || !issue) return;

    // The report leaves out the field's value and the address's query, because both may contain personal
    // data.
    const field = v.getDotPath(issue) ?? 'data';
    const fault = issue.input === undefined ? 'missing' : `no ${issue.expected}`;
    const cause = `${url.split('?')[0]}: ${field} is ${fault}`;
    reportProblem('reply', new Error(cause));
    throw { url, cause } satisfies Failure;
  };
}
