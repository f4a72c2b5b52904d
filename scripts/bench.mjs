import { fail, install } from './tools.mjs';

/**
 * The parts of the benchmark. Each is a file in `bench/`, whose `measure` builds and starts what it needs,
 * and returns its figures by name. The long parts come last.
 */
const parts = [
  'start-up',
  'recording',
  'ear',
  'road',
  'book',
  'league',
  'onboarding',
  'film',
  'dub',
  'story',
  'test',
  'news',
  'club',
  'room',
  'talk',
  'world',
  'study',
  'lessons',
];

const wanted = process.argv.slice(2);
const unknown = wanted.find((name) => !parts.includes(name));
if (unknown) fail(`There is no part "${unknown}". Take one of: ${parts.join(', ')}`);

await install();
// Imported only now, because it needs the packages that have just been installed.
const { endAll } = await import('./bench/measuring.mjs');

const round = (value) => Number(value.toFixed(value < 10 ? 2 : 1));
const mapValues = (object, change) =>
  Object.fromEntries(Object.entries(object).map(([name, value]) => [name, change(value)]));

/** The table row of a figure. A figure is a number, or several numbers by the names of their columns. */
const rowOf = (figure) => mapValues(typeof figure === 'number' ? { App: figure } : figure, round);

for (const name of wanted.length ? wanted : parts) {
  console.log(`\nMeasuring: ${name} …`);
  const { measure } = await import(`./bench/${name}.mjs`);
  console.table(mapValues(await measure(), rowOf));
  await endAll();
}
