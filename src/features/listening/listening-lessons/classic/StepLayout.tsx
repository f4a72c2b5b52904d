import { type ComponentProps, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import { StepFrame } from '#/components/steps/StepFrame';
import type { GlobalSmallToastHandle } from '#/components/toasts/GlobalSmallToast';
import { ratioH, ratioW } from '#/theme/scale';

import { FloatingToast } from '../parts/FloatingToast';

interface Props extends Pick<ComponentProps<typeof StepFrame>, 'fading'> {
  title?: string;
  toast?: Ref<GlobalSmallToastHandle>;
  /** How long the toast is shown, in milliseconds. */
  toastStays?: number;
  /** The buttons that play the sentence, unless the panel plays it. */
  sound?: ReactNode;
  /** The question and its answers. They scroll if the phone is too small for them. */
  children: ReactNode;
  /** Shown below the answers. It doesn't scroll, and its space is reserved even without a button. */
  button: ReactNode;
  /** Shown at the very bottom. */
  panel?: ReactNode;
  /** A sheet that opens over the step. */
  sheet?: ReactNode;
}

/** The layout of a step that has a button to check the answer. */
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
  // Space for the toast.
  below: { flexGrow: 3, minHeight: ratioH(20) },
  button: { height: ratioW(72), alignItems: 'center', justifyContent: 'center' },
  last: { marginBottom: ratioH(28) },
});
