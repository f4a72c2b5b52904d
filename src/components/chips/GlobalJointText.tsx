import type { Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';

import { isLongEnough, RETRY, type FillingRules } from './filling';
import { GapText } from './GapText';
import { useJointTextHandle, type JointTextHandle } from './joint-text-handle';
import { useFilling, type FillingHost } from './use-filling';

export interface GlobalJointTextProps extends FillingHost {
  ref?: Ref<JointTextHandle>;
  /** The sentence. Its gap is a row of underscores, as long as the answer. */
  content?: string;
  right?: string;
  /** After this many tries, the answer is shown for good. */
  maxWrongAnswer?: number;
  textColor?: string;
  containerStyle?: StyleProp<TextStyle>;
}

const REVEAL_AFTER = 1000;
/**
 * The number of wrong answers that are cleared for another try. Later ones stay, and the learner takes them
 * back chip by chip.
 */
const CLEARED_TRIES = 3;

/** A sentence with a gap for one word, which the learner builds from groups of letters. */
export function GlobalJointText({
  ref,
  content,
  right = '',
  maxWrongAnswer = 1000,
  textColor,
  containerStyle,
  ...host
}: GlobalJointTextProps) {
  const rules: FillingRules = {
    right,
    separator: '',
    isComplete: (pieces) => isLongEnough(pieces, right),
    next: (attempt, isRight) => {
      if (attempt === maxWrongAnswer) return { event: { type: 'reveal' }, after: REVEAL_AFTER };
      return isRight || attempt > CLEARED_TRIES ? undefined : RETRY;
    },
  };
  const [filling, send] = useFilling(content, rules, host);

  useJointTextHandle(ref, right, send);

  return (
    <GapText
      content={content}
      right={right}
      filling={filling}
      textColor={textColor}
      containerStyle={containerStyle}
    />
  );
}
