/** The id of this tab. On phones, it stands for the running app, which is never open twice. */
export const TAB = `${Date.now()}`;

export const showTab = async () => {};

export const findOpenTabs = async () => [TAB];

export const keepOthersOut = <Result>(_name: string, task: () => Promise<Result>) => task();
