import { serveEmptyApp } from './empty-app.mjs';
import { inTurns, median, openBrowser, serveApp } from './measuring.mjs';

const LOADS = 9;

/**
 * Records in the page when the first text is shown, and when there is something to press. The app's first
 * text is that of the splash.
 */
function watchForScreens() {
  const look = () => {
    const root = document.querySelector('#root');
    if (root?.textContent?.trim()) window.shownAt ??= performance.now();
    if (!root?.querySelector('button, [role=button]')) return requestAnimationFrame(look);
    window.readyAt = performance.now();
    console.debug('ready');
  };
  look();
}

function readFigures() {
  const { shownAt, readyAt } = window;
  const scripts = performance
    .getEntriesByType('resource')
    .filter(({ name }) => name.endsWith('.js'));
  const kilobytes = (field) =>
    scripts
      .filter(({ responseEnd }) => responseEnd < readyAt)
      .reduce((total, script) => total + script[field] / 1000, 0);
  return {
    'First screen, ms': shownAt,
    'First button, ms': readyAt,
    'Scripts up to the first button, kB': kilobytes('decodedBodySize'),
    'The same as they are sent, kB': kilobytes('encodedBodySize'),
  };
}

async function open(browser, address) {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.addInitScript(watchForScreens);
  // Waits for the page to log "ready". Polling it with `evaluate` would slow it down, and would count as a
  // user gesture, which allows sound to start.
  await Promise.all([
    page.waitForEvent('console', (message) => message.text() === 'ready'),
    page.goto(address),
  ]);
  const figures = await page.evaluate(readFigures);
  const inspector = await context.newCDPSession(page);
  await inspector.send('HeapProfiler.collectGarbage');
  const { usedSize } = await inspector.send('Runtime.getHeapUsage');
  await context.close();
  return { ...figures, 'Memory, MiB': usedSize / 1024 / 1024 };
}

/** Compares the first start for a new learner with that of an empty app. */
export async function measure() {
  const addresses = [await serveApp(), await serveEmptyApp()];
  const browser = await openBrowser();
  const openings = addresses.map((address) => () => open(browser, address));
  const measured = await inTurns(LOADS, ...openings);
  return Object.fromEntries(
    Object.keys(measured[0][0]).map((name) => {
      const [app, empty] = measured.map((loads) => median(loads.map((figures) => figures[name])));
      return [name, { App: app, 'Empty app': empty, Times: app / empty }];
    }),
  );
}
