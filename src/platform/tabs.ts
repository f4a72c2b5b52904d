/** This start of the app. On a phone there is never another one beside it. */
export const TAB = `${Date.now()}`;

export const showTab = async () => {};

export const findOpenTabs = async () => [TAB];

export const keepOthersOut = <Result>(_name: string, task: () => Promise<Result>) => task();
