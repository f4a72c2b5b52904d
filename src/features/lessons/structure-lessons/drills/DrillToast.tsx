import { useRef } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import type { Reaction } from '#/components/steps/reactions';
import { ratioW } from '#/theme/scale';

import { Type, type NoticeType } from '../toast/notice';
import { ToastNotifi, type ToastNotifiHandle, type ToastNotifiProps } from '../toast/ToastNotifi';

/** The first part of a structure, the joining sign and the second part, such as "I am", "+" and "V-ing". */
export type StructureParts = readonly [string, string, string];

export const NO_STRUCTURE: StructureParts = ['', '', ''];

/** Returns the `ref` for a drill's toast, and a function that shows a reaction in it. */
export function useDrillToast() {
  const toast = useRef<ToastNotifiHandle>(null);
  const say = ({ icon, text }: Reaction, parts = NO_STRUCTURE, type: NoticeType = Type.CORRECT) =>
    toast.current?.handlerOnShow(icon, text, type, ...parts);
  return [toast, say] as const;
}

/**
 * The toast of a drill, in a strip that keeps its height while the toast is hidden. So nothing is moved or
 * covered when the toast appears.
 */
export const DrillToast = ({
  style,
  ...toast
}: ToastNotifiProps & { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.strip, style]}>
    <ToastNotifi {...toast} />
  </View>
);

const styles = StyleSheet.create({
  strip: {
    height: ratioW(72),
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: ratioW(12),
    pointerEvents: 'none',
  },
});
