import { createContext } from 'react';

/**
 * How far the screens begin below the top of the app, in points. It is 0 unless the offline bar shows.
 * `measureOnScreen` measures from the top of the app, so subtract this before placing something inside a
 * screen.
 */
export const ScreensTop = createContext(0);
