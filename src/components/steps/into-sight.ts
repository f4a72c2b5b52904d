import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Scrolls a step's question until the given part is visible. `StepFrame` provides this function. */
export const IntoSight = createContext<(part: View | null) => void>(() => {});

/**
 * Returns a ref for a part that a small screen may hide. The part scrolls into view whenever `moment`
 * changes to something other than 0 or false.
 */
export function useIntoSight(moment: number | boolean) {
  const part = useRef<View>(null);
  const show = use(IntoSight);
  useEffect(() => {
    if (moment) show(part.current);
  }, [moment, show]);
  return part;
}
