import { useEffect, useRef } from 'react';

import { reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';

interface Props {
  text?: string;
  /** How long the text is shown, in milliseconds. With `null` it stays until it changes. */
  duration?: number | null;
}

/**
 * Shows the learner a notice, such as how many plays are left. It never reveals whether an answer is right.
 */
export function QuestionToast({ text, duration = null }: Props) {
  const bubble = useRef<GlobalSmallToastHandle>(null);
  useEffect(() => {
    if (text) bubble.current?.handleShow(text, reaction(text, 'reminder').icon);
    else bubble.current?.handleHide();
  }, [text]);
  return <GlobalSmallToast ref={bubble} typeToast={3} duration={duration} />;
}
