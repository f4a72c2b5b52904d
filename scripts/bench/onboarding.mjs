import {
  frameRate,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { answerOnboarding } = load('./e2e/onboarding/learning-path.ts');

const TURNS = 3;
const personalized_texts = [1, 2, 3, 4, 5].map((row) => ({ text: `Bước ${row}` }));
/**
 * How long to measure, in milliseconds. While the learning path is created, a progress ring fills for 2.2 s
 * per row of text. The next screen opens soon after the fifth row.
 */
const FILLING_MS = 11_000;

/** Frames per second while a newcomer's learning path is being created. */
async function building(browser, address) {
  const { context, page, server, inspector } = await openAsGuest(browser, address, {});
  await server.onboard('questions');
  await answerOnboarding(page, server, { title: 'Lộ trình', personalized_texts });
  await page.getByText('1%', { exact: true }).waitFor();
  await slowDown(inspector);
  const rate = await frameRate(page, FILLING_MS);
  await context.close();
  return rate;
}

/** Measures how smoothly the progress ring fills while a newcomer's learning path is created. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const rates = [];
  for (let turn = 0; turn < TURNS; turn++) rates.push(await building(browser, address));
  // Measured on a slowed-down processor. This should stay above 55.
  return { 'Ring with five rows, frames a second': median(rates) };
}
