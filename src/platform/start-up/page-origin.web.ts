/**
 * The page's origin. The server that the app talks to also serves the page, unless the build names another.
 */
export const pageOrigin = () => window.location.origin;
