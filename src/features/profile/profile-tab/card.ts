import type { ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** The common style of the cards on `ProfileScreen`. */
export const card: ViewStyle = {
  borderRadius: ratioW(24),
  backgroundColor: CommonColors.white,
  boxShadow: `0 2px 12px ${CommonColors.shadow}`,
};
