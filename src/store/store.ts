import {
  combineReducers,
  configureStore,
  createAction,
  Tuple,
  type Reducer,
  type UnknownAction,
} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';

import { reportProblem } from '#/services/problems';

import { actionLog } from './action-log';
import { makePersistor, mergeStored, RESTORED } from './persistence';
import { watchRequests } from './request';
import type { RootState } from './state';

/** A feature's slices, under their keys in the store. */
export type Slices = { [Key in keyof RootState]?: Reducer<RootState[Key]> };

/** The sign-out's action: every slice starts over. */
export const logoutUser = createAction('LOG_OUT');

const runner = createSagaMiddleware({ onError: (error) => reportProblem('worker', error) });

let reduceSlices: Reducer = (state = {}) => state;

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (action.type === logoutUser.type) return reduceSlices(undefined, action);
  const next = reduceSlices(state, action);
  return action.type === RESTORED ? mergeStored(next, action.payload) : next;
}

export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(runner, actionLog),
  devTools: false,
});

export const persistor = makePersistor(store);

/**
 * Gives the store the slices of all features, once, before anything is drawn. The promise ends when
 * the stored state is restored.
 */
export function startStore(features: { slices?: Slices }[]): Promise<void> {
  reduceSlices = combineReducers<Record<string, Reducer>>(
    Object.assign({}, ...features.map(({ slices }) => slices)),
  ) as Reducer;
  store.dispatch({ type: 'START' });
  runner.run(watchRequests);
  return persistor.restore();
}
