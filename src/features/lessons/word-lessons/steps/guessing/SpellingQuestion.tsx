import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { ratioBelow189, ratioH, ratioW } from '#/theme/scale';

import { HighLightTextCustom, type HighLightTextInputProps } from '../letters/HighLightTextInput';
import { PracticeBadge } from '../PracticeBadge';
import { TOAST_ROOM } from './TypingArea';

interface Props extends Omit<HighLightTextInputProps, 'isGuideFull' | 'styleContainer'> {
  instruction: string;
  isPractice?: boolean;
  isTyping: boolean;
  /** Content to show under the letters. */
  children?: ReactNode;
}

/**
 * The upper part of a step in which the learner spells a word: the instruction, and a slot for each letter.
 */
export const SpellingQuestion = ({
  instruction,
  isPractice = false,
  isTyping,
  children,
  ...view
}: Props) => (
  <View style={[styles.content, isTyping && styles.aboveToast]}>
    {isPractice && <PracticeBadge style={styles.badge} />}
    <Instruction text={instruction} style={isPractice ? styles.badge : styles.instruction} />
    <View style={styles.space} />
    <HighLightTextCustom {...view} styleContainer={ratioBelow189 && styles.tight} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: ratioW(16) },
  aboveToast: { paddingBottom: TOAST_ROOM },
  badge: { marginTop: ratioW(10) },
  instruction: { marginTop: ratioH(32) },
  // This space is the first to shrink when there isn't enough room.
  space: { flexGrow: 1, minHeight: ratioW(12), maxHeight: ratioH(56) },
  tight: { marginTop: 0 },
});
