import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

export const PAGE_WIDTH = ratioW(295);

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The white card on which a page of the summary is drawn. */
export const PageCard = ({ style, children }: Props) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    width: PAGE_WIDTH,
    // Reduced on a short screen, so that the badge above has enough room.
    height: ratioW(ratioBelow189 ? 330 : 352),
    padding: ratioW(20),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
});
