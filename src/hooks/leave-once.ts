import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

/**
 * Makes a screen's way on run only once, however often it is pressed and however long it takes. It can run
 * again when the learner has come back to the screen, or when `leave` returns or resolves to false, which
 * means that they couldn't leave.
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
