import { SCREEN_NAME } from '#/constants/route-names';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import type { RequestPayload } from '#/store/answer';

/**
 * Builds the name of an action or view in monitoring. Most names that a lesson reports begin with its route.
 */
export const studyName = (suffix: string) => `${SCREEN_NAME.STUDY_SCREEN}${suffix}`;

type Attributes = Record<string, unknown>;

const about = (name: string, more?: Attributes) => ({
  service: 'study',
  interaction_flow: name,
  source: 'api',
  ...more,
});

/**
 * Reports to monitoring that something has happened in a lesson. `more` adds attributes, or replaces the
 * usual ones.
 */
export const noteAction = (name: string, more?: Attributes) =>
  monitoring.addAction(name, about(name, more));

/** Starts an action in monitoring, and returns the function that ends it. */
export function watchAction(name: string, more?: Attributes) {
  monitoring.startAction(name, about(name, more));
  return (atEnd?: Attributes) => monitoring.stopAction(name, about(name, { ...more, ...atEnd }));
}

/**
 * Wraps a request's payload, so that monitoring measures the request: `send(watched(name, { data, onSuccess
 * }))`. The measurement starts at once. A failure is reported under the same name, with `ofError` among its
 * attributes.
 */
export function watched<Data, Result>(
  name: string,
  payload: RequestPayload<Data, Result>,
  ofError?: Attributes,
): RequestPayload<Data, Result> {
  const stop = watchAction(name);
  return {
    ...payload,
    onSuccess(result) {
      stop();
      payload.onSuccess?.(result);
    },
    onFail(error: Failure) {
      stop();
      const error_code = error.status ?? name;
      monitoring.addError(name, {
        service: 'study',
        interaction_flow: name,
        error,
        error_code,
        ...ofError,
      });
      payload.onFail?.(error);
    },
    onReplaced() {
      stop();
      payload.onReplaced?.();
    },
  };
}
