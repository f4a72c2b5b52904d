import { median, openBrowser, serveApp } from './measuring.mjs';

const PRESSES = 7;

/** Records how long it takes from each press until the button shows that it is recording. */
function watchPresses() {
  window.waits = [];
  addEventListener(
    'click',
    ({ timeStamp }) => {
      const look = () => {
        if (document.querySelector('[aria-label="Dừng ghi âm"]')) {
          window.waits.push(performance.now() - timeStamp);
        } else requestAnimationFrame(look);
      };
      if (!document.querySelector('[aria-label="Dừng ghi âm"]')) look();
    },
    true,
  );
}

/**
 * Measures how long it takes from a press to the recording, in a browser that already allows the microphone.
 */
export async function measure() {
  // Only the development build has the demo pages of widgets.
  const address = await serveApp('development');
  const browser = await openBrowser();
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    permissions: ['microphone'],
  });
  const page = await context.newPage();
  await page.addInitScript(watchPresses);
  await page.goto(`${address}/NETWORK_LOGGER_SCREEN?widget=MicSet`);
  for (let press = 1; press <= PRESSES; press++) {
    // The third button records until it is pressed again.
    await page.getByRole('button', { name: 'Ghi âm' }).nth(2).click();
    await page.waitForFunction((count) => window.waits.length === count, press);
    await page.getByRole('button', { name: 'Dừng ghi âm' }).click();
    await page.getByRole('button', { name: 'Dừng ghi âm' }).waitFor({ state: 'detached' });
  }
  return { 'Press to recording, ms': median(await page.evaluate('window.waits')) };
}
