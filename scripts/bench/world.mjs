import { frameRate, load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');

const WALKS = 3;
/** Where the learner taps, in shares of the ground: up the path, then down to the taxi. */
const PLACES = [
  [0.55, 0.35],
  [0.35, 0.85],
];
/** Milliseconds for the way to each of them, and for the one to a person with the camera's. */
const WAY = 2500;
const VISIT = 4000;

/** Frames a second on a walk through the town, with a visit to somebody and the way back. */
async function walk(page) {
  const rates = [];
  const { x, y, width, height } = await page.getByTestId('ground').boundingBox();
  const during = async (time, action) => {
    const rate = frameRate(page, time);
    await action();
    rates.push(await rate);
  };
  for (const [right, down] of PLACES) {
    await during(WAY, () => page.mouse.click(x + right * width, y + down * height));
  }
  // The ground lies over everybody, and takes the taps for them.
  await during(VISIT, () => button(page, 'Mia').dispatchEvent('click'));
  await during(VISIT, () => button(page, 'Nhấn để tiếp tục').click());
  return rates;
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
  await page.waitForTimeout(2000);
  await slowDown(inspector);
  for (let i = 0; i < WALKS; i++) console.log(await walk(page));
  return {};
}
