import { useRef, useState } from 'react';

/** A sheet that asks whether to leave. Its answer counts when the sheet has gone. */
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
