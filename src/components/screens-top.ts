import { createContext } from 'react';

/**
 * How far the screens begin below the top of the app, in points. It is 0 unless the offline bar shows. A
 * screen subtracts it from the positions that `measureOnScreen` reports.
 */
export const ScreensTop = createContext(0);
