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

/*
 * What nobody has called opens in turn: when no window is there and nothing is about to open, one at a time,
 * and only if it still applies by then. What answers a press of the learner comes at once, and doesn't pass
 * through here.
 */

interface Turn {
  open: () => void;
  /** Once false it is passed over for good. */
  applies: () => boolean;
  /** Until true it waits. */
  isHere: () => boolean;
}

/** Milliseconds between two of them, and in which a window's answer may lead somewhere. */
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
 * Opens a window or a screen that nobody has called, as soon as nothing else is open, unless the learner
 * has gone elsewhere by then. Gives the way to call it off.
 */
export const takeTurn = (open: () => void, applies: () => boolean = markFront(), isHere = always) =>
  queue({ open, applies, isHere });

/** On a tab's first screen, or on the one that the app has begun with: no lesson, result or search lies there. */
export function isOnGround() {
  const current = getCurrentRoute();
  // No screen is there yet, or none of the tabs'.
  if (!current || current === STACK_NAME.BOTTOM_TAB) return false;
  const tab = tabOfScreen(current);
  return current === (tab ? TAB_SCREENS[tab][0] : getFirstRoot()?.name);
}

/**
 * The same for what concerns no screen: whoever is elsewhere meets it when they are back on the tabs. It may
 * come on one screen more, as long as `isStillHere`.
 */
export const takeTurnAnywhere = (open: () => void, isStillHere = () => false) =>
  queue({ open, applies: markLearner(), isHere: () => isStillHere() || isOnGround() });

/** For a window that is drawn with its screen: whether it may show, for as long as it is due. */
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
