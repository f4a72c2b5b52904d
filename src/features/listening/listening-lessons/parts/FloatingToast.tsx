import { useRef, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioW } from '#/theme/scale';

/** The `ref` of a step's toast, and how the step speaks through it. */
export function useToast() {
  const toast = useRef<GlobalSmallToastHandle>(null);
  const say = ({ text, icon }: Reaction) => toast.current?.handleShow(text, icon);
  return [toast, say] as const;
}

type Props = Pick<ComponentProps<typeof GlobalSmallToast>, 'ref' | 'typeToast' | 'duration'>;

/** Just above the view that it is drawn in. It takes no room, so nothing moves when it speaks. */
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
