import { createContext } from 'react';

/**
 * Returns whether the surrounding screen is still open. It stays mounted for a moment after the learner has
 * left it, while it closes.
 */
export const ScreenThere = createContext<() => boolean>(() => true);
