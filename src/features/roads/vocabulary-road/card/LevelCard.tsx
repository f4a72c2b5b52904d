import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioBelow189, ratioW } from '#/theme/scale';

/**
 * The padding above and below the card's content. It is smaller on short screens, so that one more mission
 * fits.
 */
export const CARD_PADDING = ratioW(ratioBelow189 ? 16 : 24);

/** The white card under the row of levels. */
export const LevelCard = ({
  style,
  children,
}: {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) => <View style={[styles.card, style]}>{children}</View>;

const styles = StyleSheet.create({
  card: {
    flex: 1,
    alignSelf: 'center',
    width: ratioW(343),
    paddingHorizontal: ratioW(24),
    paddingVertical: CARD_PADDING,
    borderRadius: 24,
    backgroundColor: CommonColors.white,
  },
});
