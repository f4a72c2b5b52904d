/** The site is served by the server that it talks to, unless the build names another one. */
export const pageOrigin = () => window.location.origin;
