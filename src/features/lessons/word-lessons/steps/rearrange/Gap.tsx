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

/** The exercise ends after so many wrong tries. */
export const TRIES = 3;

export interface GapHandle {
  add: (piece: string) => void;
  takeBack: () => void;
  /** Drops a try that was only begun. */
  clear: () => void;
  /** A whole try at once: the answer, or underscores in its place. */
  fillSpoken: (isRight: boolean) => void;
}

interface Props {
  ref: Ref<GapHandle>;
  sentence: string;
  answer: string;
  audio?: string;
  /** The last wrong try of a word is followed by the answer. */
  revealsAnswer: boolean;
  handleAfterFill: (attempt: number, isRight: boolean) => void;
}

/** A sentence with one gap, for a word made of letter groups. */
export function LetterGap({ ref, sentence, answer, revealsAnswer, ...host }: Props) {
  const view = useRef<JointTextHandle>(null);
  useImperativeHandle(ref, () => ({
    add: (piece) => view.current?.handleFill(piece, BUTTON_JOINT_TYPE.TEXT),
    takeBack: () => view.current?.handleFill(undefined, BUTTON_JOINT_TYPE.REMOVE),
    clear: () => view.current?.handleClear(),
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

/** The server sets every box off by blanks, also from the comma or full stop behind it. */
const BEFORE_MARK = /_ +(?=[,.;:!?])/g;

/** A sentence with a box for each word of a phrase. Without a sentence the boxes stand alone. */
export function WordGap({ ref, sentence, answer, audio, handleAfterFill }: Props) {
  const view = useRef<JointSentenceHandle>(null);
  const words = answer.split(' ');

  const add = (word: string) => view.current?.handleFill(word, BUTTON_JOINT_TYPE.TEXT);
  const takeBack = () => view.current?.handleFill(undefined, BUTTON_JOINT_TYPE.REMOVE);
  useImperativeHandle(ref, () => ({
    add,
    takeBack,
    clear: () => words.forEach(takeBack),
    fillSpoken: (isRight) => words.forEach((word) => add(isRight ? word : '_'.repeat(word.length))),
  }));
  return (
    <GlobalJointSentence
      ref={view}
      audio={audio}
      handleAfterFill={handleAfterFill}
      content={sentence.replace(BEFORE_MARK, '_') || words.map(() => '_').join(' ')}
      rightSentence={answer}
    />
  );
}

const styles = StyleSheet.create({ letters: { lineHeight: ratioW(34) } });
