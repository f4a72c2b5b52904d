import { createContext } from 'react';

/** Whether the screen around is still one: it is seen to close for a moment after it has been left. */
export const ScreenThere = createContext<() => boolean>(() => true);
