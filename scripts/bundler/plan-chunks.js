/**
 * Shared code with fewer bytes is copied to every file that needs it: compressed, it costs less than another
 * request. A copied module still runs only once, because later copies are ignored.
 */
const WORTH_A_FILE = 10_000;

const intersect = (sets) => sets.reduce((a, b) => new Set([...a].filter((item) => b.has(item))));

/** For each chunk, the modules that have been loaded before it, whichever chunk opens it. */
function loadedBefore(chunks) {
  const before = new Map([[chunks[0], new Set()]]);
  const after = new Map([[chunks[0], chunks[0].modules]]);
  // Chunks may open each other in a circle, so this repeats until a round changes nothing.
  for (let isChanged = true; isChanged;) {
    isChanged = false;
    for (const chunk of chunks.slice(1)) {
      const ways = chunks.filter((other) => after.has(other) && other.opens.has(chunk));
      if (!ways.length) continue;
      const loaded = intersect(ways.map((way) => after.get(way)));
      if (loaded.size === before.get(chunk)?.size) continue;
      before.set(chunk, loaded);
      after.set(chunk, new Set([...loaded, ...chunk.modules]));
      isChanged = true;
    }
  }
  return before;
}

/**
 * Distributes modules to files, so that opening a chunk loads nothing that it doesn't need. Each chunk has
 * the `modules` that it needs, and in `opens` the chunks that these import lazily. The first chunk is the
 * entry.
 *
 * Returns the `own` modules of each chunk, and the `shared` files with the indexes of the chunks that are
 * their `users`.
 */
function planChunks(chunks, sizeOf) {
  const before = loadedBefore(chunks);
  const usersOf = new Map();
  for (const [index, chunk] of chunks.entries()) {
    for (const module of chunk.modules) {
      if (before.get(chunk).has(module)) continue;
      usersOf.set(module, [...(usersOf.get(module) ?? []), index]);
    }
  }

  const groups = new Map();
  for (const [module, users] of usersOf) {
    const key = users.join();
    if (!groups.has(key)) groups.set(key, { users, modules: [] });
    groups.get(key).modules.push(module);
  }

  const own = chunks.map(() => []);
  const shared = [];
  for (const group of groups.values()) {
    const size = group.modules.reduce((total, module) => total + sizeOf(module), 0);
    if (group.users.length > 1 && size >= WORTH_A_FILE) shared.push(group);
    else for (const index of group.users) own[index].push(...group.modules);
  }
  return { own, shared };
}

module.exports = { planChunks };
