import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { requireBrowser } from './browser.mjs';
import { fail, findPort, install, quietExpo, runQuietly } from './tools.mjs';

const scratch = mkdtempSync(join(tmpdir(), 'lumora-test-'));
process.on('exit', () => rmSync(scratch, { recursive: true, force: true }));

const countsFile = (name) => join(scratch, `${name}.json`);

/**
 * What there is to check. `counts` reads a tool's own tally of its tests; other steps count as one
 * test.
 */
const checks = {
  types: { run: ['tsc', '--noEmit'] },
  lint: { run: ['oxlint', '-c', 'oxlint.config.mjs', '--deny-warnings'] },
  format: { run: ['prettier', '--check', '.'] },
  compiler: { run: ['node', 'scripts/check-compiler.mjs'] },
  unit: {
    run: ['jest', '--json', `--outputFile=${countsFile('unit')}`],
    counts: (report) => ({
      passed: report.numPassedTests,
      failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
    }),
  },
  development: { run: ['node', 'scripts/build-web.mjs', 'dist-test'], env: { ENV: 'development' } },
  production: {
    run: ['node', 'scripts/build-web.mjs', 'dist-production'],
    env: { ENV: 'production' },
  },
  phones: {
    run: ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', join(scratch, 'phones')],
    // As they ship: this build fails if it reaches a widget's page.
    env: { ...quietExpo, ENV: 'production' },
  },
};

/** Where the journeys are that failed at first: whoever reads the result should know of them. */
const secondTries = ({ specs = [], suites = [] }) => [
  ...specs
    .filter(({ tests }) => tests.some(({ status }) => status === 'flaky'))
    .map(({ file, line, title }) => `${file}:${line} ${title}`),
  ...suites.flatMap(secondTries),
];

/** They time what they see, so nothing else runs beside them. */
const journeys = {
  run: ['playwright', 'test', '--reporter=list,json'],
  env: { PLAYWRIGHT_JSON_OUTPUT_FILE: countsFile('journeys') },
  counts: ({ stats, errors, suites }) => ({
    passed: stats.expected + stats.flaky,
    failed: stats.unexpected + errors.length,
    notes: secondTries({ suites }).map((journey) => `passed only at the second try: ${journey}`),
  }),
};

// A person's own settings would change what is tested.
const neutral = { EXPO_NO_DOTENV: '1', API_URL: '', API_PRONOUNCE: '' };

const total = { passed: 0, failed: 0 };

async function check(name, { run: [command, ...args], env, counts }, more = []) {
  const startedAt = Date.now();
  const { code, output } = await runQuietly(command, [...args, ...more], {
    env: { ...neutral, ...env },
  });
  const isFine = code === 0;

  let tally = { passed: isFine ? 1 : 0, failed: isFine ? 0 : 1 };
  try {
    if (counts) tally = counts(JSON.parse(readFileSync(countsFile(name), 'utf8')));
  } catch {
    // The tool ended before it could count.
  }
  if (!isFine) tally.failed ||= 1;
  total.passed += tally.passed;
  total.failed += tally.failed;

  const seconds = ((Date.now() - startedAt) / 1000).toFixed(1);
  if (!isFine) console.log(`\n${output}`);
  const tests = counts ? `, ${tally.passed} passed, ${tally.failed} failed` : '';
  console.log(`${isFine ? '✓' : '✗'} ${name} (${seconds} s${tests})`);
  for (const note of tally.notes ?? []) console.log(`  ${note}`);
  // A line that a test begins with this sign is a figure to be told with every run.
  for (const [figure] of isFine ? output.matchAll(/» .*/g) : []) console.log(`  ${figure}`);
  return isFine;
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
const isFine = Object.fromEntries(
  await Promise.all(
    first.map(async (name) => [name, await check(name, checks[name], name === only ? more : [])]),
  ),
);
if (withJourneys && sites.every((name) => isFine[name])) {
  await check('journeys', journeys, more);
}

console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
