import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

import { requireBrowser } from './browser.mjs';
import { pressToRecording } from './press-to-recording.mjs';
import { fail, install, quietExpo, root, run, start } from './tools.mjs';

const LOADS = 9;

await install();
const executablePath = await requireBrowser();
// These need what has just been installed.
const { chromium } = await import('@playwright/test');
const { lessonFigures } = await import('./lesson-figures.mjs');
const { median } = await import('./measuring.mjs');
const { roadFigures } = await import('./road-figures.mjs');

/** The least that the toolkit can show: what any app built with it has to load. */
const emptyApp = {
  'package.json': JSON.stringify({ name: 'empty', main: 'index.js' }),
  'app.json': JSON.stringify({
    expo: { name: 'Empty', slug: 'empty', web: { bundler: 'metro', output: 'single' } },
  }),
  'index.js': `
    import { registerRootComponent } from 'expo';
    import { Pressable, Text } from 'react-native';
    registerRootComponent(() => <Pressable role="button"><Text>Empty</Text></Pressable>);
  `,
  'babel.config.js': `module.exports = { presets: ['babel-preset-expo'] };`,
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname);
    config.watchFolders = [${JSON.stringify(join(root, 'node_modules'))}];
    module.exports = config;
  `,
};
// Inside the project, where it finds the same packages.
const emptyFolder = join(root, '.expo', 'empty-app');
mkdirSync(emptyFolder, { recursive: true });
for (const [name, text] of Object.entries(emptyApp)) writeFileSync(join(emptyFolder, name), text);

console.log('Building the apps …');
const env = { ...quietExpo, EXPO_NO_DOTENV: '1', ENV: 'production' };
const build = { env, stdio: ['ignore', 'ignore', 'inherit'] };
const codes = [
  await run('node', ['scripts/build-web.mjs', 'dist-production'], build),
  // The pages for single widgets are left out of the production build.
  await run('node', ['scripts/build-web.mjs', 'dist-test'], {
    ...build,
    env: { ...env, ENV: 'development' },
  }),
  await run('expo', ['export', '-p', 'web'], { ...build, cwd: emptyFolder }),
];
if (codes.some(Boolean)) fail('A build failed: see above.');

/** Notes in the page when the first screen stands there, and when there is something to press. */
function watchForScreens() {
  const look = () => {
    const root = document.querySelector('#root');
    if (root?.textContent?.trim()) window.shownAt ??= performance.now();
    if (root?.querySelector('button, [role=button]')) window.readyAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

async function load(browser, address) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.addInitScript(watchForScreens);
  await page.goto(address);
  await page.waitForFunction('window.readyAt');
  const seen = await page.evaluate(() => {
    const scripts = performance
      .getEntriesByType('resource')
      .filter(({ name, responseEnd }) => name.endsWith('.js') && responseEnd < window.shownAt);
    const sum = (field) => scripts.reduce((total, script) => total + script[field], 0);
    return [
      window.shownAt,
      window.readyAt,
      sum('encodedBodySize') / 1024,
      sum('decodedBodySize') / 1024,
    ];
  });
  const inspector = await context.newCDPSession(page);
  await inspector.send('HeapProfiler.collectGarbage');
  const { usedSize } = await inspector.send('Runtime.getHeapUsage');
  await context.close();
  return [...seen, usedSize / 1024 / 1024];
}

const sites = [
  { port: 3111, folder: join(root, 'dist-production') },
  { port: 3112, folder: join(emptyFolder, 'dist') },
];
const widgets = { port: 3113, folder: join(root, 'dist-test') };
for (const { port, folder } of [...sites, widgets]) {
  start('tsx', ['server/index.ts', '--test', '--site', folder, '--port', `${port}`], {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
}

const answers = (address) => fetch(address).catch(() => wait(100).then(() => answers(address)));
await Promise.all([...sites, widgets].map(({ port }) => answers(`http://localhost:${port}/`)));

const browser = await chromium.launch({ executablePath, args: ['--no-sandbox'] });
const measured = sites.map(() => []);
// In turns, so that whatever else the machine does weighs on both alike. The first turn warms up.
for (let turn = 0; turn <= LOADS; turn++) {
  for (const [index, { port }] of sites.entries()) {
    const values = await load(browser, `http://localhost:${port}/`);
    if (turn) measured[index].push(values);
  }
}
await browser.close();
const waits = await pressToRecording(chromium, executablePath, `http://localhost:${widgets.port}`);
const production = `http://localhost:${sites[0].port}`;
const road = await roadFigures(chromium, executablePath, production);
console.log('Playing lessons (about ten minutes) …');
const lessons = await lessonFigures(chromium, executablePath, production);

const rows = [
  'First screen, ms',
  'First button, ms',
  'Scripts sent before the first screen, KiB',
  'The same, unpacked, KiB',
  'Memory, MiB',
];
const round = (value) => Number(value.toFixed(1));
const table = rows.map((row, index) => {
  const [app, empty] = measured.map((loads) => median(loads.map((values) => values[index])));
  const times = Number((app / empty).toFixed(2));
  return [row, { 'The Lumora': round(app), 'Empty app': round(empty), Times: times }];
});
table.push(
  ['Press to recording, ms', { 'The Lumora': round(median(waits)) }],
  // On a processor slowed four times. The last one should stay under 1.5 times the one before.
  ['Road of 1,000 topics, frames a second', { 'The Lumora': round(road.frames) }],
  ['Road of 100 topics, ms to draw', { 'The Lumora': round(road.short) }],
  ['Road of 1,000 topics, ms to draw', { 'The Lumora': round(road.long) }],
  // On the same processor, the steps' own waits aside. The usual one should stay under 100.
  ['Answer to next exercise, ms', { 'The Lumora': round(lessons.usual) }],
  ['The same at its slowest, ms', { 'The Lumora': round(lessons.slowest) }],
  ['Memory after the second lesson, MiB', { 'The Lumora': round(lessons.second.data) }],
  ['Memory after the tenth lesson, MiB', { 'The Lumora': round(lessons.last.data) }],
  ['Elements after the second lesson', { 'The Lumora': lessons.second.elements }],
  ['Elements after the tenth lesson', { 'The Lumora': lessons.last.elements }],
);
console.table(Object.fromEntries(table));
process.exit();
