/** A page loads its newest scripts by itself. */
export const watchForUpdates = () => () => {};

export const reloadScripts = async (): Promise<void> => window.location.reload();
