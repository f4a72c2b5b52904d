import { createContext } from 'react';

/**
 * How far below the window's top the screens begin. Whatever a screen draws at a place that was
 * measured in the window, it draws higher by this.
 */
export const ScreensTop = createContext(0);
