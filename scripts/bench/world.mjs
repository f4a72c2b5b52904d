import {
  frameRate,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { button } = load('./e2e/test.ts');

const WALKS = 3;
/** Milliseconds for each walk, including a moment in which the learner stands still. */
const WAY = 3500;

/**
 * Frames per second while the learner walks up the town and down again, then to a person, and ends the talk
 * there.
 */
async function walk(page) {
  const { x, y, width, height } = await page.getByTestId('ground').boundingBox();
  const ways = [
    () => page.mouse.click(x + 0.55 * width, y + 0.35 * height),
    () => page.mouse.click(x + 0.35 * width, y + 0.85 * height),
    // The ground is in front of all people and receives the mouse's clicks, so the button gets its click
    // directly.
    () => button(page, 'Mia').dispatchEvent('click'),
    () => button(page, 'Nhấn để tiếp tục').click(),
  ];
  const rate = frameRate(page, ways.length * WAY);
  for (const go of ways) {
    await go();
    await page.waitForTimeout(WAY);
  }
  return rate;
}

export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, inspector } = await openAsGuest(browser, address, {});
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Khu phố nhỏ').click();
  await page.getByTestId('ground').waitFor();
  await slowDown(inspector);

  const rates = [];
  for (let turn = 0; turn < WALKS; turn++) rates.push(await walk(page));
  // Measured on a slowed-down processor. This should stay above 55.
  return { 'Walk through a town, frames a second': median(rates) };
}
