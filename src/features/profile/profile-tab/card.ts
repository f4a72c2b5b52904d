import type { ViewStyle } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

/** What the blocks of the Profile tab lie on. */
export const card: ViewStyle = {
  borderRadius: ratioW(24),
  backgroundColor: CommonColors.white,
  boxShadow: `0 2px 12px ${CommonColors.shadow}`,
};
