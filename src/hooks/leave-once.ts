import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * A screen's way on, which runs once however often it is pressed and however long it takes. It is
 * open again when the learner has come back to the screen, and when `leave` has ended in false: the
 * way was shut.
 */
export function useLeaveOnce<Way extends unknown[]>(leave: (...way: Way) => unknown) {
  const isOpen = useRef(true);

  useFocusEffect(
    useCallback(() => {
      isOpen.current = true;
      return () => {
        isOpen.current = false;
      };
    }, []),
  );

  return (...way: Way) => {
    if (!isOpen.current) return;
    isOpen.current = false;
    void Promise.resolve(leave(...way)).then((hasLeft) => {
      if (hasLeft === false) isOpen.current = true;
    });
  };
}
