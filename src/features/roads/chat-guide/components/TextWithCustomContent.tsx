import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  text?: string;
  /** Whether the learner has written the message. */
  isUser?: boolean;
  /** Shown below the text. */
  children?: ReactNode;
}

/** The bubble of a message. */
export const TextWithCustomContent = ({ text, isUser, children }: Props) => (
  <View style={[styles.bubble, isUser && styles.learner]}>
    {!!text && <Text style={[styles.text, isUser && styles.learnerText]}>{text}</Text>}
    {children}
  </View>
);

const styles = StyleSheet.create({
  bubble: {
    flexShrink: 1,
    maxWidth: ratioW(251),
    padding: ratioW(8),
    borderRadius: ratioW(16),
    backgroundColor: '#ECEFF180',
  },
  learner: { backgroundColor: '#33C3A9' },
  text: { fontSize: ratioW(14), lineHeight: ratioW(18), color: CommonColors.text6 },
  learnerText: { color: CommonColors.white },
});
