/*
 * Draws a white, rounded card of fixed size around its children; the caller's style comes last and
 * so overrides the card's own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/**
 * The card below takes its width from here, so a layout built on this value stays in step with it.
 */
export const PAGE_WIDTH = ratioW(295);

interface Props {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A page of the summary. */
export const PageCard = ({ style, children }: Props) => (
  <View style={[styles.card, style]}>{children}</View>
);

const styles = StyleSheet.create({
  card: {
    width: PAGE_WIDTH,
    height: ratioW(352),
    padding: ratioW(20),
    borderRadius: ratioW(20),
    backgroundColor: CommonColors.white,
  },
});
