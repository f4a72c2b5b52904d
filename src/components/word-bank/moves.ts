import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { calculateLayout, insert, lastOrder, positionAt, remove, type Offset } from './layout';

/** How a single word has moved. */
export interface Move {
  index: number;
  wasPlaced: boolean;
  isDragged: boolean;
}

/**
 * A word bank's items and their positions. Only the UI thread changes them: that is where touches arrive, so
 * the words move at once, and no change overtakes another. `onChange` notifies the JavaScript thread.
 */
export interface Bank {
  /** One for each item, including the remove key. */
  offsets: readonly Offset[];
  /** The index of the word under the finger, or -1. */
  held: SharedValue<number>;
  /** Whether the held word was in the answer when the finger grabbed it. */
  wasPlaced: SharedValue<boolean>;
  isLocked: SharedValue<boolean>;
  containerWidth: number;
  wordHeight: number;
  wordGap: number;
  lineGap: number;
  /** Half of the space between the answer area and the bank. */
  wordBankOffsetY: number;
  /** The usual number of rows in the answer area. A longer answer gets more. */
  answerLines: number;
  /**
   * Called with the position of every item when a word has moved. A dragged word counts as moved only once
   * it is dropped. `move` is absent after `place`, which sets all positions at once.
   */
  onChange: (orders: number[], move?: Move) => void;
}

function arrange({ offsets, containerWidth, wordHeight, lineGap }: Bank) {
  'worklet';
  calculateLayout(offsets, containerWidth, wordHeight, lineGap);
}

function tell({ offsets, onChange }: Bank, move?: Move) {
  'worklet';
  scheduleOnRN(
    onChange,
    offsets.map(({ order }) => order.value),
    move,
  );
}

/**
 * The number of rows that the answer area needs. Long words in a wrong order can need one more than usual.
 */
export function answerRows({ offsets, wordHeight, lineGap, answerLines }: Bank) {
  'worklet';
  const rows = offsets.map(({ order, y }) =>
    order.value < 0 ? 0 : Math.round(y.value / (wordHeight + lineGap)) + 1,
  );
  return Math.max(answerLines, ...rows);
}

function change(bank: Bank, index: number) {
  'worklet';
  const { offsets } = bank;
  const wasPlaced = offsets[index]!.order.value >= 0;
  if (wasPlaced) remove(offsets, index);
  else insert(offsets, index, lastOrder(offsets));
  arrange(bank);
  tell(bank, { index, wasPlaced, isDragged: false });
}

/** Moves a word from the bank to the end of the answer, or from the answer back to the bank. */
export function toggle(bank: Bank, index: number) {
  'worklet';
  if (!bank.isLocked.value && bank.held.value < 0) change(bank, index);
}

/** Sends a word back to the bank, unless the learner is holding it or has already sent it back. */
export function sendBack(bank: Bank, index: number) {
  'worklet';
  const isFree = !bank.isLocked.value && bank.held.value !== index;
  if (isFree && bank.offsets[index]!.order.value >= 0) change(bank, index);
}

export function sendLastBack(bank: Bank) {
  'worklet';
  const last = lastOrder(bank.offsets) - 1;
  const index = bank.offsets.findIndex(({ order }) => order.value === last);
  if (last >= 0) toggle(bank, index);
}

export function grab({ offsets, held, wasPlaced, isLocked }: Bank, index: number) {
  'worklet';
  if (isLocked.value || held.value >= 0) return;
  held.value = index;
  wasPlaced.value = offsets[index]!.order.value >= 0;
}

/** Makes room for a dragged word in the answer, or closes the gap when it has left the answer. */
export function carry(bank: Bank, index: number, left: number, top: number) {
  'worklet';
  const { offsets, containerWidth, wordHeight, lineGap, wordBankOffsetY } = bank;
  const { order, width } = offsets[index]!;
  const rowHeight = wordHeight + lineGap;
  const middle = top + wordHeight / 2;

  if (middle > answerRows(bank) * rowHeight + wordBankOffsetY) {
    if (order.value < 0) return;
    remove(offsets, index);
  } else {
    const held = { x: left + width / 2, row: Math.max(0, Math.floor(middle / rowHeight)) };
    const position = positionAt(offsets, index, held, containerWidth);
    if (order.value === position) return;
    insert(offsets, index, position);
  }
  arrange(bank);
}

export function drop(bank: Bank, index: number) {
  'worklet';
  bank.held.value = -1;
  tell(bank, { index, wasPlaced: bank.wasPlaced.value, isDragged: true });
}

/**
 * Locks or unlocks the bank. While it is locked, the learner can't move any words. Locking drops the word
 * under the finger.
 */
export function lock(bank: Bank, isLocked: boolean) {
  'worklet';
  if (isLocked && bank.held.value >= 0) drop(bank, bank.held.value);
  bank.isLocked.value = isLocked;
}

/** Moves every item to the given position in the answer, or to the bank for -1. */
export function place(bank: Bank, orders: readonly number[]) {
  'worklet';
  orders.forEach((order, index) => {
    const offset = bank.offsets[index];
    if (offset) offset.order.value = order;
  });
  arrange(bank);
  tell(bank);
}
