import { SCREEN_NAME } from '#/constants/route-names';
import type { Failure } from '#/services/http/types';
import { monitoring } from '#/services/monitoring';
import type { RequestPayload } from '#/store/answer';

/** Most of what a lesson tells monitoring is named after its route. */
export const studyName = (suffix: string) => `${SCREEN_NAME.STUDY_SCREEN}${suffix}`;

type Attributes = Record<string, unknown>;

const about = (name: string, more?: Attributes) => ({
  service: 'study',
  interaction_flow: name,
  source: 'api',
  ...more,
});

/** Something has happened in a lesson. `more` adds attributes, or replaces the usual ones. */
export const noteAction = (name: string, more?: Attributes) =>
  monitoring.addAction(name, about(name, more));

/** Begins an action, and gives the function that ends it. */
export function watchAction(name: string, more?: Attributes) {
  monitoring.startAction(name, about(name, more));
  return (atEnd?: Attributes) => monitoring.stopAction(name, about(name, { ...more, ...atEnd }));
}

/**
 * A request inside its action, which begins now: `send(watched(name, { data, onSuccess }))`. A
 * failure is recorded under the same name, with `ofError` among its attributes.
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
