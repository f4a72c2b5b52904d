import { useEffect, useEffectEvent, useRef } from 'react';
import { scheduleOnUI } from 'react-native-worklets';

import { rightOrders, type PlacedWord } from './answer';
import { place, type Bank } from './moves';

/** How long the learner's own answer is shown, in milliseconds. */
const CORRECT_AFTER = 2000;

/** Shows the earlier answer in `selected`, and then the right one. Does nothing while there is no `bank`. */
export function useReview(
  bank: Bank | undefined,
  words: readonly string[],
  rightAnswers: readonly string[],
  selected: readonly PlacedWord[],
) {
  const indexAnswer = useRef<readonly number[]>(undefined);

  const showSelected = useEffectEvent((into: Bank) => {
    const orders = words.map((_, id) => selected.find((word) => word.id === id)?.order ?? -1);
    scheduleOnUI(place, into, orders);
  });
  const showRight = useEffectEvent((into: Bank) => {
    scheduleOnUI(place, into, indexAnswer.current ?? rightOrders(words, rightAnswers));
  });
  useEffect(() => {
    if (!bank) return undefined;
    showSelected(bank);
    const timer = setTimeout(showRight, CORRECT_AFTER, bank);
    return () => clearTimeout(timer);
  }, [bank]);

  /** Sets the positions that the review ends with, instead of those of the right answer. */
  return (orders: readonly number[]) => {
    indexAnswer.current = orders;
  };
}
