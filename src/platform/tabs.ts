/** Identifies this start of the app. On a phone, the app is never open twice. */
export const TAB = `${Date.now()}`;

export const showTab = async () => {};

export const findOpenTabs = async () => [TAB];

export const keepOthersOut = <Result>(_name: string, task: () => Promise<Result>) => task();
