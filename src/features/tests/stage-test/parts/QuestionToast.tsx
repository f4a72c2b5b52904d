import { useEffect, useRef } from 'react';

import { reaction } from '#/components/steps/reactions';
import {
  GlobalSmallToast,
  type GlobalSmallToastHandle,
} from '#/components/toasts/GlobalSmallToast';

interface Props {
  text?: string;
  /** Milliseconds; null keeps the text until it changes. */
  duration?: number | null;
}

/** Says what the learner should know, but nothing of how well they do. */
export function QuestionToast({ text, duration = null }: Props) {
  const bubble = useRef<GlobalSmallToastHandle>(null);
  useEffect(() => {
    if (text) bubble.current?.handleShow(text, reaction(text, 'reminder').icon);
    else bubble.current?.handleHide();
  }, [text]);
  return <GlobalSmallToast ref={bubble} typeToast={3} duration={duration} />;
}
