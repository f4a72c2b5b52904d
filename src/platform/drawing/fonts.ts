/** Nothing to load: phone apps contain the fonts (see the font plug-in in `app.config.ts`). */
export const declareFonts = () => {};
export const loadFonts = () => {};

/**
 * Calls `run` once the texts have their final font and can be measured, or at once if they already have it.
 */
export const whenFontsSettle = (run: () => void) => run();
