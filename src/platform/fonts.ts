/** Phones carry the fonts in the app itself: see the font plug-in in `app.config.ts`. */
export const loadFonts = () => {};
