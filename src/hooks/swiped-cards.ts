import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Row } from '#/platform/input/mouse-drag';
import { useSnappingRow } from '#/platform/input/snapping-row';

import { useTimers } from './timers';

/** Milliseconds without a movement, and the cards have come to rest: browsers tell no end of a fling. */
const STILL = 120;

interface Options {
  /** Points from one card to the next. */
  step: number;
  /** Under the learner's hand another card has come into view. */
  onPass: (place: number) => void;
  /** It has let go, and the row has come to rest at this card. */
  onLand: (place: number) => void;
  /** Any movement counts: those of the keyboard and of screen readers show no hand. */
  hearsAll?: boolean;
}

/** Tells the learner's own movements of a snapping row from those that the app makes. */
export function useSwipedCards(row: Row, { step, onPass, onLand, hearsAll }: Options) {
  const after = useTimers();
  const hand = useRef({
    isHeld: false,
    isMoving: false,
    /** Since it took the row: a tap, or a wheel that scrolls the page, leads to no card. */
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
    /** From here on the app moves the row. */
    endSwipe() {
      hand.current.isMoving = false;
      hand.current.callOff();
    },
  };
}
