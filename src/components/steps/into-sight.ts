import { createContext, use, useEffect, useRef } from 'react';
import type { View } from 'react-native';

/** Scrolls a step's question until this part of it is in sight. `StepFrame` can. */
export const IntoSight = createContext<(part: View | null) => void>(() => {});

/**
 * For a part that a low screen may hide: whenever `moment` has a new value, and is none that counts as
 * false, the part comes into sight. The result is its ref.
 */
export function useIntoSight(moment: number | boolean) {
  const part = useRef<View>(null);
  const show = use(IntoSight);
  useEffect(() => {
    if (moment) show(part.current);
  }, [moment, show]);
  return part;
}
