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

/** The height of the toast. It covers the bottom of the area above the keyboard. */
export const TOAST_ROOM = ratioW(64);
/** How long the toast stays, in milliseconds. It disappears before the next try begins. */
const TOAST_FOR = 1500;

/**
 * Returns the ref for the toast of `TypingArea`, and a function that shows a reaction there to each try at
 * the word. When the word is revealed after the last try, the function shows nothing.
 */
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

/** The bottom of a step in which the learner types a word: the keyboard, and a toast above it. */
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
