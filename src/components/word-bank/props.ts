import type { ReactNode, Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import type { PlacedWord } from './answer';
import type { AnswerLines } from './Lines';
import type { BankLayout, BankSizes } from './make-bank';
import type { PlaceholderProps } from './Placeholder';

export interface DragDropHandle {
  getAnsweredWords: () => PlacedWord[];
  /** The words of the answer, and the items in the bank, including the remove key. */
  getWords: () => { answered: string[]; bank: string[] };
  /** The position of each item in the answer, or -1 if it is in the bank. */
  getOffsets: () => number[];
  setOffsets: (orders: number[]) => void;
  getLayout: () => BankLayout | null;
  /** Null makes the bank measure its words again. */
  setLayout: (layout: BankLayout | null) => void;
  /**
   * Sets the position that each word has in the right answer, for `isShowResult`. By default, the positions
   * follow from `rightAnswers`.
   */
  setIndexAnswer: (orders: number[]) => void;
}

export interface WordBankProps {
  ref?: Ref<DragDropHandle>;
  /** The items in the order of the bank. The last one stands for the remove key. */
  words: readonly string[];
  rightAnswers?: readonly string[];
  sizes: BankSizes;
  /** How far the words in the answer area are below the top of their row. */
  wordOrderTop?: number;
  wordBankAlignment: 'left' | 'center' | 'right';
  wordStyle?: StyleProp<TextStyle>;
  fontSizeAnswer?: StyleProp<TextStyle>;
  /**
   * Draws each word, instead of `WordChip`. If it renders a `Word`, the bank provides that component's text
   * and sizes.
   */
  renderWord?: (word: { text: string; isRight?: boolean; extraData?: unknown }) => ReactNode;
  /** Passed on to `renderWord`, for what the chips show besides their words. */
  extraData?: unknown;
  renderLines?: (lines: AnswerLines) => ReactNode;
  /** Draws the slot that a word leaves in the bank. With null, there are no slots. */
  renderPlaceholder?: ((slot: PlaceholderProps) => ReactNode) | null;
  /** Checks the answer as soon as the last word is placed. */
  autoCheck?: boolean;
  /** Checks the answer when this becomes true. */
  isSubmit?: boolean;
  /** Shows the earlier answer in `selected`, and then the right one. */
  isShowResult?: boolean | null;
  selected?: readonly PlacedWord[];
  onReady?: (isReady: boolean) => void;
  /** Called when a word has been added to the answer. */
  onClick?: () => void;
  /** Called when a word has gone back to the bank. */
  handleInActive?: () => void;
  /** Called when a dragged word has been dropped. */
  onMoveEnd?: (index: number) => void;
  /** Called when all words are in the answer. */
  handleFullAnser?: () => void;
  /** Called with the result of each check. */
  showToast?: (isRight: boolean) => void;
  handleNext?: () => void;
  /** Called when a check that `isSubmit` asked for finds a wrong answer. */
  isFail?: () => void;
}
