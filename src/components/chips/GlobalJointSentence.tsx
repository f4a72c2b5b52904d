import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { BlankSentence } from '#/components/sentences/BlankSentence';
import { Text } from '#/components/Text';
import { BUTTON_JOINT_TYPE } from '#/constants/interface';
import { CommonColors } from '#/theme/colors';
import { Fonts } from '#/theme/fonts';
import { ratioW } from '#/theme/scale';

import { RETRY, type FillingRules } from './filling';
import type { JointTextHandle } from './joint-text-handle';
import { useFilling, type FillingHost } from './use-filling';

export type JointSentenceHandle = Pick<JointTextHandle, 'handleFill' | 'handleFillPracticeWords'>;

interface Props extends FillingHost {
  ref?: Ref<JointSentenceHandle>;
  /** The sentence, with one underscore for each missing word. */
  content?: string;
  /** The missing words in order, joined by single spaces. */
  rightSentence?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The number of wrong answers that are cleared for another try. Later ones stay, and the learner takes them
 * back word by word.
 */
const CLEARED_TRIES = 3;

/** A sentence with a blank for each missing word, which the learner fills in order. */
export function GlobalJointSentence({
  ref,
  content = '',
  rightSentence = '',
  containerStyle,
  ...host
}: Props) {
  const blanks = content.split('_').length - 1;
  const rules: FillingRules = {
    right: rightSentence,
    separator: ' ',
    isComplete: (pieces) => pieces.length > 0 && pieces.length === blanks,
    next: (attempt, isRight) => (isRight || attempt > CLEARED_TRIES ? undefined : RETRY),
  };
  const [{ pieces, verdict, isHinted }, send] = useFilling(content, rules, host);

  useImperativeHandle(ref, () => ({
    handleFill: (text = '', type) => {
      send({ type: 'hideHint' });
      send(type === BUTTON_JOINT_TYPE.REMOVE ? { type: 'takeBack' } : { type: 'add', text });
    },
    // Ignores whole answers, because the blanks take single words only.
    handleFillPracticeWords: () => {},
  }));

  const color = { right: CommonColors.green, wrong: CommonColors.red3, open: CommonColors.theme1 };
  const hints = rightSentence.trim().split(/\s+/);

  const drawBlank = (blank: number) =>
    blank < pieces.length ? (
      <Text style={[styles.text, { color: color[verdict ?? 'open'] }]}>{pieces[blank]}</Text>
    ) : (
      <View style={styles.blank}>
        {isHinted && <Text style={[styles.text, styles.hint]}>{hints[blank]}</Text>}
      </View>
    );

  return (
    <BlankSentence
      content={content}
      drawBlank={drawBlank}
      containerStyle={[styles.sentence, containerStyle]}
      wordStyle={styles.word}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  sentence: { rowGap: ratioW(6) },
  word: { minHeight: ratioW(32) },
  text: {
    ...Fonts.BeVietnamProSemiBold,
    fontSize: ratioW(24),
    lineHeight: ratioW(30),
    color: CommonColors.gray1,
  },
  blank: {
    height: ratioW(32),
    minWidth: ratioW(64),
    paddingHorizontal: ratioW(6),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: CommonColors.border,
    borderRadius: ratioW(10),
  },
  hint: { color: CommonColors.B_W },
});
