import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The white card on which the club's popups show their content. */
export const ClubCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    width: ratioW(327),
    alignSelf: 'center',
    alignItems: 'center',
    padding: ratioW(24),
    borderRadius: ratioW(24),
    backgroundColor: CommonColors.white,
  },
});
