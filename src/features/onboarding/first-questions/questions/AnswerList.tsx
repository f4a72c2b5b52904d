import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { ratioH, ratioW } from '#/theme/scale';

import { FadeIn } from './FadeIn';

interface Props {
  children: ReactNode;
  /** Shown below the answers. It doesn't scroll with them. */
  footer?: ReactNode;
}

/** A column of answers, which scrolls if it doesn't fit on the screen. */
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
