/** All scripts of a phone app are there from the start. */
export const loadHeldScripts = async () => {};
