import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

interface Props {
  title: ReactNode;
  text?: ReactNode;
}

/** A message on the room's board, such as what everybody is waiting for. */
export const BoardText = ({ title, text }: Props) => (
  <View style={styles.texts}>
    <Text size={18} weight="semibold" style={styles.text}>
      {title}
    </Text>
    {!!text && (
      <Text size={14} style={[styles.text, styles.more]}>
        {text}
      </Text>
    )}
  </View>
);

/** Highlights the words that change in a text, such as a name or a number. */
export const Marked = ({ children }: { children: ReactNode }) => (
  <Text weight="semibold" style={styles.marked}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  texts: { gap: ratioW(4), paddingHorizontal: ratioW(16) },
  text: { lineHeight: ratioW(26), textAlign: 'center' },
  more: { color: CommonColors.gray12 },
  marked: { color: CommonColors.jade_green },
});
