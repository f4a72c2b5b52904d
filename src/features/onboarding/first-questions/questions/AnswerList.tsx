import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { ratioH, ratioW } from '#/theme/scale';

import { FadeIn } from './FadeIn';

interface Props {
  children: ReactNode;
  /** Stays in sight below the answers. */
  footer?: ReactNode;
}

/** Answers one below the other. Where they are too many for the panel, they scroll. */
export const AnswerList = ({ children, footer }: Props) => (
  <FadeIn style={styles.place}>
    <ScrollView bounces={false} contentContainerStyle={styles.answers}>
      {children}
    </ScrollView>
    {footer}
  </FadeIn>
);

const styles = StyleSheet.create({
  place: { flex: 1 },
  answers: { gap: ratioH(12), paddingVertical: ratioH(24), paddingHorizontal: ratioW(24) },
});
