/*
 * Draws the reasons of one mood as a column of buttons and lets the learner press a single one.
 * The press is stored as an index, which locks and dims the list, and is then handed to the
 * parent. Nothing here clears the index, so the choice is final until the list is mounted again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import type { EmotionOption } from '#/features/course/retention/records';
import { useVisit } from '#/features/course/retention/visit';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  /**
   * `reasons` may be missing, in which case the list stays empty.
   */
  data: EmotionOption;
  handleFinishSelection: (reason: string, index: number) => void;
}

/** The possible reasons for a bad mood, of which the learner picks one. */
export function UnhappyList({ data, handleFinishSelection }: Props) {
  /** The index of the picked reason, which stays highlighted while it is being sent. */
  const [picked, setPicked] = useState<number>();
  useVisit('emotion_aware_2', 'engagement_time_msec_emotion_2');

  // The index is stored first, so that the next render disables the buttons and a second reason
  // can't be reported.
  const pick = (reason: string, index: number) => {
    setPicked(index);
    handleFinishSelection(reason, index);
  };

  // The checks compare with undefined because 0 is a valid index: after a press on the first
  // reason, that one keeps its full opacity and the others drop to 0.4.
  return (
    <View style={styles.list}>
      {data.reasons?.map((reason, index) => (
        <Pressable
          key={index}
          disabled={picked !== undefined}
          selected={index === picked}
          style={[styles.reason, picked !== undefined && index !== picked && styles.other]}
          onPress={() => pick(reason, index)}
        >
          <Text size={16} weight="semibold" style={styles.text}>
            {reason}
          </Text>
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: ratioW(16), paddingHorizontal: ratioW(16) },
  reason: {
    minHeight: ratioW(52),
    justifyContent: 'center',
    paddingVertical: ratioW(12),
    paddingHorizontal: ratioW(16),
    borderRadius: ratioW(16),
    backgroundColor: '#4E5BA6',
  },
  other: { opacity: 0.4 },
  text: { lineHeight: ratioW(24), textAlign: 'center', color: CommonColors.white },
});
