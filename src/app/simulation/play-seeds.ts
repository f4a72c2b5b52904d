import { world } from './world';

const { SEEDS, FIRST = 1 } = process.env;
/** How long a simulation plays by default, in nanoseconds. */
const USUAL = 1.5e9;

/**
 * Plays one random story after another, and fails with the first one in which something goes wrong. `play`
 * returns what went wrong. To play more stories than usual, or a single one again:
 *
 *     SEEDS=3000 FIRST=1 npx jest simulation
 */
export async function playSeeds(play: (seed: number) => Promise<ReadonlySet<string>>) {
  jest.useFakeTimers({ doNotFake: ['hrtime', 'nextTick', 'queueMicrotask'] });
  const begun = process.hrtime.bigint();
  const first = Number(FIRST);
  const isOver = (seed: number) =>
    SEEDS ? seed >= first + Number(SEEDS) : process.hrtime.bigint() - begun > USUAL;
  /** The seeds that have each kind of fault. */
  const kinds = new Map<string, Set<number>>();
  let log: string[] | undefined;
  let seed = first;
  for (; !isOver(seed); seed += 1) {
    const faults = await play(seed);
    if (faults.size) log ??= [`Seed ${seed}:`, ...world.log, '', ...faults, ''];
    for (const fault of faults) {
      const kind = fault.split(':')[0]!;
      kinds.set(kind, (kinds.get(kind) ?? new Set()).add(seed));
    }
  }
  jest.useRealTimers();
  if (!log) return;
  const failed = new Set([...kinds.values()].flatMap((seeds) => [...seeds]));
  log.push(`${failed.size} of ${seed - first} stories failed:`);
  for (const [kind, seeds] of kinds) {
    log.push(`${String(seeds.size).padStart(6)}  ${kind} (${[...seeds].slice(0, 5).join(', ')})`);
  }
  throw Object.assign(new Error(), { stack: log.join('\n') });
}
