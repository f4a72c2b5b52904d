import type { ReactNode, Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { PlacedWord } from './answer';
import type { AnswerLines } from './Lines';
import type { BankLayout, BankSizes } from './make-bank';
import type { PlaceholderProps } from './Placeholder';

export interface DragDropHandle {
  getAnsweredWords: () => PlacedWord[];
  /** The texts of the answer, and what is in the bank, the remove key included. */
  getWords: () => { answered: string[]; bank: string[] };
  /** The position of every item in the answer, -1 for those in the bank. */
  getOffsets: () => number[];
  setOffsets: (orders: number[]) => void;
  getLayout: () => BankLayout | null;
  /** Null measures the words anew. */
  setLayout: (layout: BankLayout | null) => void;
  /** The positions that a review ends with, in place of those of `rightAnswers`. */
  setIndexAnswer: (orders: number[]) => void;
}

export interface WordBankProps {
  ref?: Ref<DragDropHandle>;
  /** In the order of the bank; the last one stands for the remove key. */
  words: readonly string[];
  rightAnswers?: readonly string[];
  sizes: BankSizes;
  /** How far below its row a word of the answer stands. */
  wordOrderTop?: number;
  wordBankAlignment: 'left' | 'center' | 'right';
  wordStyle?: StyleProp<TextStyle>;
  fontSizeAnswer?: StyleProp<TextStyle>;
  /** Draws a chip in the bank's place. A `Word` in it knows its text and sizes by itself. */
  renderWord?: (word: { text: string; isRight?: boolean; extraData?: unknown }) => ReactNode;
  /** Handed to `renderWord`, for what the chips show besides their words. */
  extraData?: unknown;
  renderLines?: (lines: AnswerLines) => ReactNode;
  /** Null draws no slots in the bank. */
  renderPlaceholder?: ((slot: PlaceholderProps) => ReactNode) | null;
  /** Checks the answer when the last word is placed. */
  autoCheck?: boolean;
  /** Asks for a check now. */
  isSubmit?: boolean;
  /** Shows an answer from before, which `selected` holds, and then the right one. */
  isShowResult?: boolean | null;
  selected?: readonly PlacedWord[];
  onReady?: (isReady: boolean) => void;
  /** A word has joined the answer. */
  onClick?: () => void;
  /** A word has gone back to the bank. */
  handleInActive?: () => void;
  /** A word was dragged and let go. */
  onMoveEnd?: (index: number) => void;
  /** Every word is placed. */
  handleFullAnser?: () => void;
  /** The result of a check. */
  showToast?: (isRight: boolean) => void;
  handleNext?: () => void;
  /** The answer was wrong, after a check that `isSubmit` asked for. */
  isFail?: () => void;
}
