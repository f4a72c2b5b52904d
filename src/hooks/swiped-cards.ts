import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Row } from '#/platform/input/mouse-drag';
import { useSnappingRow } from '#/platform/input/snapping-row';

import { useTimers } from './timers';

/**
 * How long the cards must be still before a swipe counts as finished, in milliseconds. Browsers don't report
 * the end of a fling.
 */
const STILL = 120;

interface Options {
  /** The distance from one card to the next, in points. */
  step: number;
  /** Called when the learner's swipe brings another card into view. */
  onPass: (place: number) => void;
  /** Called with the card at which the row has stopped after the learner's swipe. */
  onLand: (place: number) => void;
  /**
   * Counts every movement of the row as a swipe, even the app's own. Otherwise, movements without a touch
   * may be missed, such as a screen reader's.
   */
  hearsAll?: boolean;
}

/** Reports how the learner swipes through a snapping row, and ignores the movements that the app makes. */
export function useSwipedCards(row: Row, { step, onPass, onLand, hearsAll }: Options) {
  const after = useTimers();
  const hand = useRef({
    isHeld: false,
    isMoving: false,
    /**
     * Whether the row has moved since the learner touched it. It doesn't move when they swipe up or down to
     * scroll the page, for example.
     */
    hasMoved: false,
    place: 0,
    callOff: () => {},
  });

  function awaitRest() {
    hand.current.callOff();
    if (!hand.current.isMoving || hand.current.isHeld) return;
    hand.current.callOff = after(STILL, () => {
      hand.current.isMoving = false;
      if (hand.current.hasMoved) onLand(hand.current.place);
    });
  }

  const snapping = useSnappingRow(row, step, (isHeld) => {
    hand.current.isHeld = isHeld;
    if (isHeld && !hand.current.isMoving) {
      hand.current.isMoving = true;
      hand.current.hasMoved = false;
    }
    awaitRest();
  });

  return {
    rowProps: {
      ...snapping,
      scrollEventThrottle: 16,
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const place = Math.round(nativeEvent.contentOffset.x / step);
        if (hearsAll) hand.current.isMoving = true;
        hand.current.hasMoved = true;
        if (place !== hand.current.place && hand.current.isMoving) onPass(place);
        hand.current.place = place;
        awaitRest();
      },
    },
    isSwiping: () => hand.current.isMoving,
    /** Call this before the app moves the row, so that the movement doesn't count as a swipe. */
    endSwipe() {
      hand.current.isMoving = false;
      hand.current.callOff();
    },
  };
}
