import { useRef, useState } from 'react';

/**
 * The state of a window that asks the learner to confirm something, usually that they want to leave. Once
 * the window has closed, `onStop` is called if they have confirmed, and `onStay` otherwise.
 */
export function useStopQuestion(onStop?: () => void, onStay?: () => void) {
  const [isVisible, setVisible] = useState(false);
  const isStopping = useRef(false);
  const hide = () => setVisible(false);

  return {
    isVisible,
    ask() {
      isStopping.current = false;
      setVisible(true);
    },
    hide,
    stop() {
      isStopping.current = true;
      hide();
    },
    onHidden: () => (isStopping.current ? onStop?.() : onStay?.()),
  };
}
