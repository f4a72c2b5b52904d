import { NavigationContext } from '@react-navigation/native';
import { use, useLayoutEffect, useState } from 'react';

import { MODAL_NAME, STACK_NAME } from '#/constants/route-names';
import { TAB_SCREENS, tabOfScreen } from '#/constants/tab-routes';
import { isAsked } from '#/platform/input/system-question';
import { markFront, markLearner } from '#/services/in-front';
import { getCurrentRoute, getFirstRoot } from '#/services/navigation';

import { isHeld } from '../loaders/hold';
import { isPopupAwaited } from '../overlay-refs';
import { hadWindowWithin, noteWindow } from './window-stack';

/* Popups and screens that open without a press take turns here. They open one at a time, only when no
   other window is open or about to open, and only if they still apply by then. What answers a press of
   the learner opens at once and doesn't pass through here. */

interface Turn {
  open: () => void;
  /** If this returns false, the turn is dropped for good. */
  applies: () => boolean;
  /** The turn waits until this returns true. */
  isHere: () => boolean;
}

/**
 * The next turn comes at least this many milliseconds after the last window has closed, because the
 * learner's choice in that window may open something.
 */
const PAUSE = 300;

const waiting = new Set<Turn>();
let timer: ReturnType<typeof setTimeout> | undefined;

const overlays: readonly (string | undefined)[] = Object.values(MODAL_NAME);

const isFree = () =>
  !hadWindowWithin(PAUSE) &&
  !isPopupAwaited() &&
  !isHeld() &&
  !isAsked() &&
  !overlays.includes(getCurrentRoute());

function look() {
  clearTimeout(timer);
  let next: Turn | undefined;
  if (isFree()) {
    for (const turn of waiting) if (!turn.applies()) waiting.delete(turn);
    next = [...waiting].find(({ isHere }) => isHere());
  }
  if (next) waiting.delete(next);
  if (waiting.size) timer = setTimeout(look, PAUSE);
  if (!next) return;
  noteWindow();
  next.open();
}

function queue(turn: Turn) {
  waiting.add(turn);
  look();
  return () => void waiting.delete(turn);
}

const always = () => true;

/**
 * Opens a window or a screen that the learner hasn't pressed for, as soon as nothing else is open. By
 * default, it is dropped if the learner leaves the current screen first. Returns a function that cancels it.
 */
export const takeTurn = (open: () => void, applies: () => boolean = markFront(), isHere = always) =>
  queue({ open, applies, isHere });

/**
 * Whether the learner is on a tab's first screen, or on the screen with which the app started. A window that
 * opens there interrupts no lesson, result or search.
 */
export function isOnGround() {
  const current = getCurrentRoute();
  // There is no screen yet, or the tabs haven't loaded their first one.
  if (!current || current === STACK_NAME.BOTTOM_TAB) return false;
  const tab = tabOfScreen(current);
  return current === (tab ? TAB_SCREENS[tab][0] : getFirstRoot()?.name);
}

/**
 * Like `takeTurn`, but for a window that concerns no particular screen. It waits until the learner is on the
 * first screen of a tab (see `isOnGround`), or `isStillHere` returns true.
 */
export const takeTurnAnywhere = (open: () => void, isStillHere = () => false) =>
  queue({ open, applies: markLearner(), isHere: () => isStillHere() || isOnGround() });

/**
 * Whether a window that belongs to a screen may show. Once `isDue` is true it waits for its turn, and then
 * it may show until `isDue` is false.
 */
export function useTurn(isDue: boolean) {
  const navigation = use(NavigationContext);
  const [hasTurn, setTurn] = useState(false);

  useLayoutEffect(() => {
    if (!isDue) return undefined;
    const isHere = () => navigation?.isFocused() ?? true;
    const callOff = queue({ open: () => setTurn(true), applies: always, isHere });
    return () => {
      callOff();
      setTurn(false);
    };
  }, [isDue, navigation]);

  return isDue && hasTurn;
}
