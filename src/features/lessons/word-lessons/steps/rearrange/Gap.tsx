import { useImperativeHandle, useRef, type Ref } from 'react';
import { StyleSheet } from 'react-native';

import {
  GlobalJointSentence,
  type JointSentenceHandle,
} from '#/components/chips/GlobalJointSentence';
import { GlobalJointText } from '#/components/chips/GlobalJointText';
import type { JointTextHandle } from '#/components/chips/joint-text-handle';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { ratioW } from '#/theme/scale';

import { wordsOf } from './pieces';

/** The number of wrong tries after which the exercise ends. */
export const TRIES = 3;

export interface GapHandle {
  /** Fills in these pieces, in place of those of an unfinished try. */
  fill: (pieces: readonly string[]) => void;
  /** Fills in a whole spoken try: the answer if it was right, and underscores if not. */
  fillSpoken: (isRight: boolean) => void;
}

interface Props {
  ref: Ref<GapHandle>;
  sentence: string;
  answer: string;
  audio?: string;
  /** Whether the answer replaces the last wrong try. Has no effect on phrases. */
  revealsAnswer: boolean;
  handleAfterFill: (attempt: number, isRight: boolean) => void;
}

/** A sentence with one gap, for a word made of letter groups. */
export function LetterGap({ ref, sentence, answer, revealsAnswer, ...host }: Props) {
  const view = useRef<JointTextHandle>(null);
  useImperativeHandle(ref, () => ({
    fill(pieces) {
      view.current?.handleClear();
      pieces.forEach((piece) => view.current?.handleFill(piece, BUTTON_JOINT_TYPE.TEXT));
    },
    fillSpoken: (isRight) =>
      isRight ? view.current?.handleFillPracticeWords(answer) : view.current?.handleFillWrong(''),
  }));
  return (
    <GlobalJointText
      {...host}
      ref={view}
      content={sentence}
      right={answer}
      maxWrongAnswer={revealsAnswer ? TRIES : undefined}
      containerStyle={styles.letters}
    />
  );
}

/**
 * Matches a box and the spaces between it and a punctuation mark. The server puts spaces around every box,
 * but none belong before a punctuation mark.
 */
const BEFORE_MARK = /_\s+(?=[,.;:!?…])/g;

/** Matches the gap of a sentence, which may already be split into boxes. */
const GAP = /_+(?:\s+_+)*/;

/**
 * Makes sure that the sentence has a box for each word, because otherwise it could never be filled. A single
 * gap is split into the boxes. If that isn't possible, the boxes are shown without a sentence.
 */
function withBoxes(sentence: string, count: number) {
  const boxes = Array(count).fill('_').join(' ');
  const isFit = (text: string) => text.split('_').length - 1 === count;
  return [sentence, sentence.replace(GAP, boxes)].find(isFit) ?? boxes;
}

/** A sentence with a box for each word of a phrase. */
export function WordGap({ ref, sentence, answer, audio, handleAfterFill }: Props) {
  const view = useRef<JointSentenceHandle>(null);
  const words = wordsOf(answer);

  const add = (word: string) => view.current?.handleFill(word, BUTTON_JOINT_TYPE.TEXT);
  useImperativeHandle(ref, () => ({
    fill(pieces) {
      words.forEach(() => view.current?.handleFill(undefined, BUTTON_JOINT_TYPE.REMOVE));
      const given = wordsOf(...pieces);
      const last = words.length - 1;
      given.slice(0, last).forEach(add);
      // The last piece may have more words than boxes are left.
      if (given.length > last) add(given.slice(last).join(' '));
    },
    fillSpoken: (isRight) => words.forEach((word) => add(isRight ? word : '_'.repeat(word.length))),
  }));
  return (
    <GlobalJointSentence
      ref={view}
      audio={audio}
      handleAfterFill={handleAfterFill}
      content={withBoxes(sentence, words.length).replace(BEFORE_MARK, '_')}
      rightSentence={answer}
    />
  );
}

const styles = StyleSheet.create({ letters: { lineHeight: ratioW(34) } });
