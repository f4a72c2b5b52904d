import { createRequire } from 'node:module';
import { setTimeout as wait } from 'node:timers/promises';

import { chromium } from '@playwright/test';
import 'tsx/cjs';

import { requireBrowser } from '../browser.mjs';
import { fail, findPort, root, run, start } from '../tools.mjs';

/** Loads a TypeScript file of the project, by its path from the project's root. */
export const load = createRequire(`${root}/`);

const ends = [];

/**
 * Stops the servers and browsers that one part of the benchmark has started, so that they don't slow down
 * the next part.
 */
export const endAll = () => Promise.all(ends.splice(0).map((end) => end()));

/**
 * Starts a local server in test mode, in which scripts can set its replies and the learner's progress.
 * Returns the server's address once it responds.
 */
export async function startServer(site) {
  const port = await findPort();
  const args = ['server/index.ts', '--test', '--port', `${port}`];
  const server = start('tsx', site ? [...args, '--site', site] : args, {
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  ends.push(() => server.kill());

  const address = `http://localhost:${port}`;
  while (!(await fetch(address).catch(() => undefined))) {
    if (server.exitCode !== null) fail('The local server did not start: see above.');
    await wait(100);
  }
  return address;
}

/** The folder of each build. `npm test` uses the same folders, so that the app isn't built twice. */
const SITES = { production: 'dist-production', development: 'dist-test' };

/** Builds the app if it has changed, and starts a server for it. Returns the server's address. */
export async function serveApp(ENV = 'production') {
  // The developer's own settings are ignored, because they would change what is measured.
  const env = { ENV, EXPO_NO_DOTENV: '1', API_URL: '', API_PRONOUNCE: '' };
  if (await run('node', ['scripts/build-web.mjs', SITES[ENV]], { env })) {
    fail('The app could not be built: see above.');
  }
  return startServer(SITES[ENV]);
}

/** Opens a browser whose microphone plays a WAV file, or beeps by default. */
export async function openBrowser(voice) {
  const hearing = voice ? [`--use-file-for-fake-audio-capture=${voice}`] : [];
  const browser = await chromium.launch({
    executablePath: await requireBrowser(),
    args: [
      '--no-sandbox',
      '--use-fake-device-for-media-stream',
      '--allow-loopback-in-peer-connection',
      ...hearing,
    ],
  });
  ends.push(() => browser.close());
  return browser;
}

/**
 * Prepares a page in the size of a phone, for a guest at this place of a road. The page hasn't opened the
 * app yet.
 */
export async function openAsGuest(browser, address, place) {
  const { ServerDesk } = load('./e2e/test.ts');
  const deviceId = `bench-${Date.now()}`;
  const server = new ServerDesk(address, deviceId);
  await server.standAt(place);
  const context = await browser.newContext({
    baseURL: address,
    viewport: { width: 375, height: 812 },
    permissions: ['microphone'],
  });
  const page = await context.newPage();
  await page.addInitScript((id) => localStorage.setItem('device-id', id), deviceId);
  return { context, page, server, inspector: await context.newCDPSession(page) };
}

/** How many times slower a phone of a few years ago is than the machine that measures. */
const SLOWDOWN = 4;

export const slowDown = (inspector) =>
  inspector.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

/** Frames per second, measured from now on for this many milliseconds. */
export const frameRate = (page, time) =>
  page.evaluate(async (wait) => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    const startedAt = await nextFrame();
    let now = startedAt;
    let frames = 0;
    for (; now < startedAt + wait; frames++) now = await nextFrame();
    return (frames * 1000) / (now - startedAt);
  }, time);

/**
 * Runs several measurements in rounds, each measurement once per round, so that other load on the machine
 * affects all of them alike. Returns the figures of each measurement, without the first round, which is a
 * warm-up.
 */
export async function inTurns(turns, ...measurements) {
  const figures = measurements.map(() => []);
  for (let turn = 0; turn <= turns; turn++) {
    for (const [place, take] of measurements.entries()) {
      const figure = await take();
      if (turn) figures[place].push(figure);
    }
  }
  return figures;
}

/**
 * The size of the app's data in memory, in MiB, and the number of DOM nodes. Compiled code isn't counted,
 * because its size still changes after many lessons, while the engine optimises it. Neither are the
 * browser's native objects, such as its layout, its styles and what it stores for the inspector.
 */
export async function held(inspector) {
  const chunks = [];
  const gather = ({ chunk }) => chunks.push(chunk);
  inspector.on('HeapProfiler.addHeapSnapshotChunk', gather);
  await inspector.send('HeapProfiler.takeHeapSnapshot');
  inspector.off('HeapProfiler.addHeapSnapshotChunk', gather);

  const { snapshot, nodes } = JSON.parse(chunks.join(''));
  const { node_fields: fields, node_types: types } = snapshot.meta;
  const [type, size] = [fields.indexOf('type'), fields.indexOf('self_size')];
  let bytes = 0;
  for (let at = 0; at < nodes.length; at += fields.length) {
    if (!['code', 'native'].includes(types[type][nodes[at + type]])) bytes += nodes[at + size];
  }
  const { nodes: elements } = await inspector.send('Memory.getDOMCounters');
  return { data: bytes / 1024 / 1024, elements };
}

/** Milliseconds from the server's reply to a request until the page has set `drawnAt`. */
export async function drawingTime(page, path) {
  await page.waitForFunction('window.drawnAt');
  return page.evaluate((end) => {
    const requests = performance.getEntriesByType('resource');
    return window.drawnAt - requests.find(({ name }) => name.includes(end)).responseEnd;
  }, path);
}
