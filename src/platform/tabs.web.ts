/** This page in this tab. */
export const TAB = `${Date.now()}-${Math.random()}`;

/** Milliseconds after which the others are no longer waited for: one that sleeps may hold a lock for ever. */
const PATIENCE = 1000;

// Some browsers have no locks. There, each tab thinks that it is the only one.
const locks = navigator.locks as LockManager | undefined;

let showing: Promise<void> | undefined;

/**
 * From now on the others see that this tab is open, until it closes. Only for who needs it: browsers load
 * such a page anew when the learner comes back to it from another one.
 */
export const showTab = () =>
  (showing ??= new Promise((resolve) => {
    const hold = () => {
      resolve();
      return new Promise<never>(() => {});
    };
    if (locks) void locks.request(TAB, hold);
    else resolve();
  }));

/** This one, and those that show themselves. */
export async function findOpenTabs() {
  const { held = [] } = (await locks?.query()) ?? {};
  return [TAB, ...held.map(({ name }) => name)];
}

/** Runs a task that must not meet another tab's of the same name. */
export async function keepOthersOut<Result>(name: string, task: () => Promise<Result>) {
  if (!locks) return task();
  const patience = new AbortController();
  const timer = setTimeout(() => patience.abort(), PATIENCE);
  let isIn = false;
  try {
    return await locks.request(name, { signal: patience.signal }, () => {
      isIn = true;
      clearTimeout(timer);
      return task();
    });
  } catch (error) {
    if (isIn) throw error;
    return task();
  }
}
