type Files = Record<number, string | string[] | undefined> | null;
type Import = (moduleId: number, files: Files, name?: string) => Promise<unknown>;

declare const __loadBundleAsync: (address: string) => Promise<void>;

const toolkitImport: Import = require('expo/internal/async-require-module');

/**
 * Replaces the function behind `import()` in a built site (see `metro.config.js`), where a chunk may need
 * shared files besides its own. Expo's function would run the module before these files have loaded, and the
 * module would stay broken.
 */
const lazyImport: Import = async (moduleId, files, name) => {
  const addresses = [files?.[moduleId] ?? []].flat();
  await Promise.all(addresses.map((address) => __loadBundleAsync(address)));
  return toolkitImport(moduleId, null, name);
};

module.exports = Object.assign(lazyImport, toolkitImport);
