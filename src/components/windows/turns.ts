import { NavigationContext } from '@react-navigation/native';
import { use, useLayoutEffect, useState } from 'react';

import { MODAL_NAME, STACK_NAME } from '#/constants/route-names';
import { markFront, markLearner } from '#/services/in-front';
import { getCurrentRoute, navigationRef } from '#/services/navigation';

import { isHeld } from '../loaders/hold';
import { isPopupAwaited } from '../overlay-refs';
import { hadWindowWithin } from './window-stack';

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
let lastOpenedAt = -Infinity;

const overlays: readonly (string | undefined)[] = Object.values(MODAL_NAME);

const isFree = () =>
  !hadWindowWithin(PAUSE) &&
  Math.abs(Date.now() - lastOpenedAt) >= PAUSE &&
  !isPopupAwaited() &&
  !isHeld() &&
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
  lastOpenedAt = Date.now();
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
export const takeTurn = (open: () => void, applies: () => boolean = markFront()) =>
  queue({ open, applies, isHere: always });

/** On the tabs, or on the screen that the app has begun with: no lesson and no result lies there. */
function isOnGround() {
  const routes = navigationRef.isReady() ? (navigationRef.getRootState()?.routes ?? []) : [];
  return routes.length === 1 || routes.at(-1)?.name === STACK_NAME.BOTTOM_TAB;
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
