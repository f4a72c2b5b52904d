import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

import { requireBrowser } from './browser.mjs';
import { fail, findPort, install, quietExpo, root, runQuietly } from './tools.mjs';

const scratch = mkdtempSync(join(tmpdir(), 'lumora-test-'));
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }));

const countsFile = (name) => join(scratch, `${name}.json`);

/** The note about a test that passed only at the second try, with the reason why it had failed at first. */
function secondTry(name, why) {
  const reason = stripVTControlCharacters(why)
    .split('\n')
    .filter((line) => line.trim());
  return [`passed only at the second try: ${name}`, ...reason.slice(0, 12)].join('\n    ');
}

/**
 * Counts the unit tests that passed and failed. A file that fails although none of its tests does, such as
 * one that doesn't load, counts as one failed test.
 */
function countUnits(files) {
  const count = (wanted) =>
    files
      .map(({ status, assertionResults: tests }) => {
        const found = tests.filter((test) => test.status === wanted).length;
        return found || Number(wanted === 'failed' && status === 'failed');
      })
      .reduce((sum, found) => sum + found, 0);
  return { passed: count('passed'), failed: count('failed') };
}

/**
 * The failed files that are worth a second try, because they may only have had bad luck. A file that doesn't
 * load is never among them. If more than 20 files fail, none is tried again, because that would take too
 * long.
 */
function findUnlucky(files) {
  const failed = files.filter((file) => file.status === 'failed' && file.assertionResults.length);
  return failed.length > 20 ? [] : failed;
}

/** Repeats the unit tests in these files, one file after the other. */
const unitsAgain = (files) => ({
  run: [
    'jest',
    '--runInBand',
    '--json',
    `--outputFile=${countsFile('unit-again')}`,
    '--runTestsByPath',
    ...files.map(({ name }) => relative(root, name)),
  ],
  counts: ({ testResults }) => ({
    ...countUnits(testResults),
    notes: testResults
      .filter(({ status }) => status !== 'failed')
      .map(({ name }) =>
        secondTry(relative(root, name), files.find((file) => file.name === name).message),
      ),
  }),
});

/**
 * The steps of `npm test`. `counts` reads how many tests of a tool passed and failed. A step without it
 * counts as one test.
 */
const checks = {
  types: { run: ['tsc', '--noEmit'] },
  lint: { run: ['oxlint', '-c', 'oxlint.config.mjs', '--deny-warnings'] },
  format: { run: ['prettier', '--check', '.'] },
  unused: { run: ['knip'] },
  compiler: { run: ['node', 'scripts/check-compiler.mjs'] },
  unit: {
    run: ['jest', '--json', `--outputFile=${countsFile('unit')}`],
    counts: ({ testResults }) => {
      const again = findUnlucky(testResults);
      return { ...countUnits(testResults.filter((file) => !again.includes(file))), again };
    },
  },
  development: { run: ['node', 'scripts/build-web.mjs', 'dist-test'], env: { ENV: 'development' } },
  production: {
    run: ['node', 'scripts/build-web.mjs', 'dist-production'],
    env: { ENV: 'production' },
  },
  phones: {
    run: ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', join(scratch, 'phones')],
    // The settings of a release. With them, the build fails if it includes a widget's demo page.
    env: { ...quietExpo, ENV: 'production' },
  },
};

const secondTries = ({ specs = [], suites = [] }) => [
  ...specs.flatMap(({ file, line, title, tests }) =>
    tests
      .filter(({ status }) => status === 'flaky')
      .map(({ results: [first] }) =>
        secondTry(`${file}:${line} ${title}`, first.errors[0]?.message ?? ''),
      ),
  ),
  ...suites.flatMap(secondTries),
];

/**
 * The journeys through the built app. No other step runs at the same time, because they depend on timing.
 */
const journeys = {
  run: ['playwright', 'test', '--reporter=list,json'],
  env: { PLAYWRIGHT_JSON_OUTPUT_FILE: countsFile('journeys') },
  counts: ({ stats, errors, suites }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected + errors.length,
    notes: secondTries({ suites }),
  }),
};

// The developer's own settings are ignored, because they would change what is tested.
const neutral = { EXPO_NO_DOTENV: '1', API_URL: '', API_PRONOUNCE: '' };

const total = { passed: 0, failed: 0 };

async function check(name, { run: [command, ...args], env, counts }, more = []) {
  const startedAt = Date.now();
  const { code, output } = await runQuietly(command, [...args, ...more], {
    env: { ...neutral, ...env },
  });

  let tally = code === 0 ? { passed: 1, failed: 0 } : { passed: 0, failed: 1 };
  try {
    if (counts) tally = counts(JSON.parse(readFileSync(countsFile(name), 'utf8')));
  } catch {
    // The tool ended before it could write its counts.
  }
  const again = tally.again ?? [];
  if (code !== 0 && !again.length) tally.failed ||= 1;
  const isFine = !tally.failed;
  total.passed += tally.passed;
  total.failed += tally.failed;

  const seconds = ((Date.now() - startedAt) / 1000).toFixed(1);
  if (!isFine) console.log(`\n${output}`);
  const tests = counts ? `, ${tally.passed} passed, ${tally.failed} failed` : '';
  const sign = !isFine ? '✗' : again.length ? '↻' : '✓';
  console.log(`${sign} ${name} (${seconds} s${tests})`);
  for (const file of again) console.log(`  runs once more: ${relative(root, file.name)}`);
  for (const note of tally.notes ?? []) console.log(`  ${note}`);
  // Lines that begin with "»" are figures from the tests. They are shown even if everything passes.
  for (const [figure] of isFine ? output.matchAll(/» .*/g) : []) console.log(`  ${figure}`);
  return { isFine, again };
}

const [, , only, ...more] = process.argv;
const names = [...Object.keys(checks), 'journeys'];
if (only && !names.includes(only))
  fail(`There is no step "${only}". Take one of: ${names.join(', ')}`);

await install();
const withJourneys = !only || only === 'journeys';
if (withJourneys) {
  Object.assign(journeys.env, {
    CHROMIUM: await requireBrowser(),
    DEVELOPMENT_PORT: await findPort(),
    PRODUCTION_PORT: await findPort(),
  });
}

const sites = ['development', 'production'];
const first = only === 'journeys' ? sites : only ? [only] : Object.keys(checks);
const results = Object.fromEntries(
  await Promise.all(
    first.map(async (name) => [name, await check(name, checks[name], name === only ? more : [])]),
  ),
);
// Failed tests are repeated alone, because they may have lacked time while the other steps were running.
if (results.unit?.again.length) await check('unit-again', unitsAgain(results.unit.again));
if (withJourneys && sites.every((name) => results[name].isFine)) {
  await check('journeys', journeys, more);
}

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
