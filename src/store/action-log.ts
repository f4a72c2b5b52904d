import type { Middleware, UnknownAction } from '@reduxjs/toolkit';

import { isDebugBuild } from '#/constants/settings';

/** How many actions the debug screen can show. */
const LENGTH = 200;

export interface LoggedAction {
  time: number;
  type: string;
  /** The slices that the action has changed. */
  changed: string[];
}

export const loggedActions: LoggedAction[] = [];

/**
 * Logs actions for the debug screen. Their payloads are left out, because they may contain tokens, passwords
 * and codes.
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
