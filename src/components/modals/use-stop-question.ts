import { useRef, useState } from 'react';

/**
 * The state of a sheet that asks whether to leave. `onStop` or `onStay` is called once the sheet has closed.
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
