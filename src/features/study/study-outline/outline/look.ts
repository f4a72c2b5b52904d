/*
 * Holds the colour, spacing and card style that the components of the outline share.
 */
import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The colour of the sheet behind the tasks. */
export const SHEET_COLOR = CommonColors.white1;
/**
 * `BAND_HEIGHT` contains this twice, so a change here also alters the overhang of the lesson
 * header.
 */
export const MARGIN = ratioW(16);

export const { card } = StyleSheet.create({
  card: {
    borderRadius: ratioW(16),
    backgroundColor: CommonColors.white,
    boxShadow: `0 2px 8px ${CommonColors.shadow4}`,
  },
});
