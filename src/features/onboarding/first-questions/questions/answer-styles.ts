import { StyleSheet } from 'react-native';

import { CommonColors } from '#/theme/colors';
import { ratioH, ratioW } from '#/theme/scale';

const PLAIN = 'rgba(236, 239, 241, 0.5)';

/** The styles of an answer: a rounded box, which is highlighted once it is chosen. */
export const answerStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: Math.min(ratioW(64), ratioH(64)),
    paddingVertical: ratioH(8),
    paddingHorizontal: ratioW(16),
    borderWidth: 1.5,
    borderRadius: ratioW(16),
    borderColor: PLAIN,
    backgroundColor: PLAIN,
  },
  chosen: {
    borderColor: CommonColors.jade_green,
    backgroundColor: 'rgba(28, 182, 172, 0.1)',
  },
  label: { flexShrink: 1, lineHeight: ratioW(24), color: CommonColors.text2 },
});
