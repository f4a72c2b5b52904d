/** Phones carry the fonts in the app itself: see the font plug-in in `app.config.ts`. */
export const declareFonts = () => {};
export const loadFonts = () => {};

/** For what measures texts: runs once they have their final font, at once when they have it. */
export const whenFontsSettle = (run: () => void) => run();
