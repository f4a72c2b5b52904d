import { useIsFocused } from '@react-navigation/native';
import { createContext, use } from 'react';

/** False around a part of a screen that is kept while another one lies in front of it. */
export const InFront = createContext(true);

/** Whether the learner sees the screen, and this part of it. */
export function useIsInFront() {
  const isFocused = useIsFocused();
  return use(InFront) && isFocused;
}
