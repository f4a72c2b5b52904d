/** The id of this tab. It changes when the page is loaded again. */
export const TAB = `${Date.now()}-${Math.random()}`;

/**
 * How long to wait for other tabs, in milliseconds. A tab that the browser has suspended may keep its lock
 * forever.
 */
const PATIENCE = 3000;

// Some browsers have no locks, or refuse them because they block site data. There, each tab thinks that it is
// the only one.
const locks = navigator.locks as LockManager | undefined;

let showing: Promise<void> | undefined;

/**
 * Lets the other tabs see that this one is open, until it closes. Call it only if necessary: a browser
 * doesn't keep such a page in its back/forward cache, so the page has to load again when the learner comes
 * back to it from another page.
 */
export const showTab = () =>
  (showing ??= new Promise((resolve) => {
    const hold = () => {
      resolve();
      return new Promise<never>(() => {});
    };
    if (locks) locks.request(TAB, hold).catch(() => resolve());
    else resolve();
  }));

/** Returns the ids of this tab and of the other tabs that have called `showTab`. */
export async function findOpenTabs() {
  const { held = [] } = (await locks?.query().catch(() => undefined)) ?? {};
  return [TAB, ...held.map(({ name }) => name)];
}

/**
 * Runs a task while no other tab runs one of the same name. If the other tab takes longer than three
 * seconds, the task runs anyway.
 */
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
