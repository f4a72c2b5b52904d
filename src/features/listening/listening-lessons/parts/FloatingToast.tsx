import { useRef, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioW } from '#/theme/scale';

/** Returns the `ref` for a step's toast, and a function that shows a reaction in it. */
export function useToast() {
  const toast = useRef<GlobalSmallToastHandle>(null);
  const say = ({ text, icon }: Reaction) => toast.current?.handleShow(text, icon);
  return [toast, say] as const;
}

type Props = Pick<ComponentProps<typeof GlobalSmallToast>, 'ref' | 'typeToast' | 'duration'>;

/** A toast just above its parent view. It takes no space, so nothing moves when it appears. */
export const FloatingToast = (toast: Props) => (
  <View style={styles.place}>
    <GlobalSmallToast {...toast} />
  </View>
);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    bottom: '100%',
    alignSelf: 'center',
    paddingBottom: ratioW(4),
    pointerEvents: 'none',
  },
});
