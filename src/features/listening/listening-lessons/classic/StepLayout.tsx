import { type ComponentProps, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { StepFrame } from '#/components/steps/StepFrame';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';
import { ratioH, ratioW } from '#/theme/scale';

import { FloatingToast } from '../parts/FloatingToast';

interface Props extends Pick<ComponentProps<typeof StepFrame>, 'fading'> {
  title?: string;
  /** Without it, the step says nothing. */
  toast?: Ref<GlobalSmallToastHandle>;
  /** Milliseconds. */
  toastStays?: number;
  /** What the sentence is heard from, unless that is the panel. */
  sound?: ReactNode;
  /** The question and what answers it: they scroll where the phone is too small for them. */
  children: ReactNode;
  /** Below them, always in reach. Its place is kept for it. */
  button: ReactNode;
  /** At the very foot. */
  panel?: ReactNode;
  /** Lies over all of it. */
  sheet?: ReactNode;
}

/** Where everything stands in a step that has a button to check the answer. */
export const StepLayout = ({
  fading,
  title,
  toast,
  toastStays,
  sound,
  children,
  button,
  panel,
  sheet,
}: Props) => (
  <StepFrame
    fading={fading}
    footer={
      <>
        <View>
          {toast && <FloatingToast ref={toast} typeToast={2} duration={toastStays} />}
          <View style={[styles.button, !panel && styles.last]}>{button}</View>
          {panel}
        </View>
        {sheet}
      </>
    }
  >
    <Instruction text={title} style={styles.title} />
    {sound}
    <View style={styles.above} />
    {children}
    <View style={styles.below} />
  </StepFrame>
);

const styles = StyleSheet.create({
  title: { marginTop: ratioH(20) },
  above: { flexGrow: 1 },
  // The toast comes here.
  below: { flexGrow: 3, minHeight: ratioH(20) },
  button: { height: ratioW(72), alignItems: 'center', justifyContent: 'center' },
  last: { marginBottom: ratioH(28) },
});
