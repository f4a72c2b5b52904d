import type { Middleware, UnknownAction } from '@reduxjs/toolkit';

import { isDebugBuild } from '#/constants/settings';

/** How many actions the debug screen can look back on. */
const LENGTH = 200;

export interface LoggedAction {
  time: number;
  type: string;
  /** The slices that the action has changed. */
  changed: string[];
}

export const loggedActions: LoggedAction[] = [];

/**
 * Remembers what has happened in the store, for the debug screen. Payloads are left out: they hold
 * tokens, passwords and codes.
 */
export const actionLog: Middleware = (api) => (next) => (action) => {
  if (!isDebugBuild) return next(action);
  const before = api.getState();
  const result = next(action);
  const after = api.getState();
  loggedActions.push({
    time: Date.now(),
    type: (action as UnknownAction).type,
    changed: Object.keys(after).filter((slice) => after[slice] !== before[slice]),
  });
  if (loggedActions.length > LENGTH) loggedActions.shift();
  return result;
};
