import { useRef, type ReactNode, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { giveUp, praise, tryAgain } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';
import { CommonColors } from '#/theme/colors';
import { ratioW } from '#/theme/scale';

import { TRIES } from '../letters/use-judging';

/** The toast lies over this much of what stands above the keyboard. */
export const TOAST_ROOM = ratioW(64);
/** Milliseconds; it has gone before the next try begins. */
const TOAST_FOR = 1500;

/** The area's toast, and what has it answer a verdict of the letter view. The reveal gets no words. */
export function useTypingToast() {
  const toast = useRef<GlobalSmallToastHandle>(null);

  function react(isRight: boolean, wrongCount = 0) {
    if (isRight && wrongCount > 0) return;
    const blame = wrongCount < TRIES ? tryAgain() : giveUp('Sai quá rồi');
    const { text, icon } = isRight ? praise() : blame;
    toast.current?.handleShow(text, icon);
  }
  return [toast, react] as const;
}

interface Props {
  toast: Ref<GlobalSmallToastHandle>;
  /** The keyboard. */
  children: ReactNode;
}

/** The foot of a step in which a word is typed. */
export const TypingArea = ({ toast, children }: Props) => (
  <View>
    <GlobalSmallToast
      ref={toast}
      typeToast={3}
      duration={TOAST_FOR}
      wrapStyle={styles.toast}
      titleStyle={styles.toastText}
    />
    {children}
  </View>
);

const styles = StyleSheet.create({
  toast: { position: 'absolute', top: -TOAST_ROOM, height: TOAST_ROOM, left: 0, right: 0 },
  toastText: { fontSize: ratioW(14), lineHeight: ratioW(20), color: CommonColors.black },
});
