import { useRef, type ComponentProps, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Instruction } from '#/components/steps/Instruction';
import type { Reaction } from '#/components/steps/reactions';
import { StepFrame } from '#/components/steps/StepFrame';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { ratioH, ratioW } from '#/theme/scale';

/** The `ref` of a step's toast, and how the step speaks through it. */
export function useToast() {
  const toast = useRef<GlobalSmallToastHandle>(null);
  const say = ({ text, icon }: Reaction) => toast.current?.handleShow(text, icon);
  return [toast, say] as const;
}

interface Props extends Pick<ComponentProps<typeof StepFrame>, 'fading'> {
  title?: string;
  toast: Ref<GlobalSmallToastHandle>;
  /** Milliseconds. */
  toastStays: number;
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
          <View style={styles.toast}>
            <GlobalSmallToast ref={toast} typeToast={2} duration={toastStays} />
          </View>
          <View style={[styles.button, !panel && styles.last]}>{button}</View>
          {panel}
        </View>
        {sheet}
      </>
    }
  >
    <Instruction text={title} style={styles.title} />
    {sound}
    <View style={styles.question}>{children}</View>
  </StepFrame>
);

const styles = StyleSheet.create({
  title: { marginTop: ratioH(20) },
  question: { flexGrow: 1, justifyContent: 'center', paddingBottom: ratioH(20) },
  // Takes no room, so nothing moves when it speaks.
  toast: { position: 'absolute', bottom: '100%', alignSelf: 'center', pointerEvents: 'none' },
  button: { height: ratioW(72), alignItems: 'center', justifyContent: 'center' },
  last: { marginBottom: ratioH(28) },
});
