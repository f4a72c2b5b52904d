type Files = Record<number, string | string[] | undefined> | null;
type Import = (moduleId: number, files: Files, name?: string) => Promise<unknown>;

declare const __loadBundleAsync: (address: string) => Promise<void>;

const toolkitImport: Import = require('expo/internal/async-require-module');

/**
 * What `import()` becomes in a built site, where a chunk may need shared files besides its own. The
 * toolkit would try the module first: one that runs while a file is missing stays broken for good.
 */
const lazyImport: Import = async (moduleId, files, name) => {
  const addresses = [files?.[moduleId] ?? []].flat();
  await Promise.all(addresses.map((address) => __loadBundleAsync(address)));
  return toolkitImport(moduleId, null, name);
};

module.exports = Object.assign(lazyImport, toolkitImport);
