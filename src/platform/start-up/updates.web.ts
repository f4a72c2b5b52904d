/** Does nothing: a page always loads its newest scripts. */
export const watchForUpdates = () => () => {};

export const reloadScripts = async (): Promise<void> => window.location.reload();
