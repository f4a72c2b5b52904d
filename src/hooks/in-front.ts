import { useIsFocused } from '@react-navigation/native';
import { createContext, use } from 'react';

/** False around a part of a screen that stays mounted behind another part. */
export const InFront = createContext(true);

/** Whether the learner sees the screen, and this part of it. */
export function useIsInFront() {
  const isFocused = useIsFocused();
  return use(InFront) && isFocused;
}
