import {
  combineReducers,
  configureStore,
  createAction,
  Tuple,
  type Reducer,
  type UnknownAction,
} from '@reduxjs/toolkit';

import { actionLog } from './action-log';
import { makePersistor, mergeStored, RESTORED } from './persistence';
import { requests } from './request';
import type { RootState } from './state';

/** A feature's reducers, by the names of their slices. */
export type Slices = { [Key in keyof RootState]?: Reducer<RootState[Key]> };

/** Resets every slice to its initial state. Dispatched at sign-out. */
export const logoutUser = createAction('LOG_OUT');

let reduceSlices: Reducer = (state = {}) => state;

export function rootReducer(state: RootState | undefined, action: UnknownAction): RootState {
  if (action.type === logoutUser.type) return reduceSlices(undefined, action);
  const next = reduceSlices(state, action);
  return action.type === RESTORED ? mergeStored(next, action.payload) : next;
}

export const store = configureStore({
  reducer: rootReducer,
  middleware: () => new Tuple(requests, actionLog),
  devTools: false,
});

export const persistor = makePersistor(store);

/**
 * Adds the slices of all features to the store. Called once, before `App` renders. Resolves when the stored
 * state has been restored.
 */
export function startStore(features: { slices?: Slices }[]): Promise<void> {
  reduceSlices = combineReducers<Record<string, Reducer>>(
    Object.assign({}, ...features.map(({ slices }) => slices)),
  ) as Reducer;
  store.dispatch({ type: 'START' });
  return persistor.restore();
}
