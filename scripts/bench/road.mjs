import {
  drawingTime,
  inTurns,
  load,
  median,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const OPENINGS = 5;
const SCROLLS = 3;

/** How far the learner scrolls, and how far per second, in points. */
const DISTANCE = 12_000;
const SPEED = 1500;

const { longRoadReplies } = load('./server/features/roads/communication-road/long-road.ts');

/** Records in the page when the learner's current topic has been drawn. */
function watchForTopic(id) {
  const look = () => {
    const open = [...document.querySelectorAll('[aria-expanded=true]')];
    if (open.some(({ textContent }) => textContent.startsWith(`${id}. `))) {
      window.drawnAt = performance.now();
    } else requestAnimationFrame(look);
  };
  look();
}

/** Makes the server reply to this device as if its learner were in the middle of a road of this length. */
async function prepareRoad(address, deviceId, length) {
  const { home, lessons } = longRoadReplies(length, length / 2, new URL(address).host);
  const branches = [{ branch_id: 2, branch_type: 'GIAO_TIEP' }];
  const answers = {
    '/learnfeed/branches': { branches, cur_branch_id: 2 },
    '/communicate/topics': home,
    '/communicate/lessons': lessons,
  };
  for (const [path, data] of Object.entries(answers)) {
    await fetch(`${address}/test/${deviceId}/answers`, {
      method: 'POST',
      headers: { Accept: 'application/json' },
      body: JSON.stringify({ path, body: { status: 200, message: 'SUCCESS', data } }),
    });
  }
}

/** Opens a guest's Learn tab with a road of this length, on a slow processor. */
async function openRoad(browser, address, length) {
  const deviceId = `road-${length}-${Date.now()}`;
  await prepareRoad(address, deviceId, length);
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.addInitScript((id) => localStorage.setItem('device-id', id), deviceId);
  await page.addInitScript(watchForTopic, length / 2);
  const inspector = await context.newCDPSession(page);
  await slowDown(inspector);
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.waitForFunction('window.drawnAt');
  return { context, page, inspector };
}

/** Milliseconds from the server's reply until the road has been drawn. */
async function drawing(browser, address, length) {
  const { context, page } = await openRoad(browser, address, length);
  const wait = await drawingTime(page, '/communicate/topics');
  await context.close();
  return wait;
}

/** Frames per second while the learner scrolls along the road. */
async function scrolling(browser, address, length) {
  const { context, page, inspector } = await openRoad(browser, address, length);
  // Waits for the pictures, which load after the road.
  await page.waitForTimeout(2000);
  await page.evaluate(() => {
    const startedAt = performance.now();
    let frames = 0;
    const count = () => {
      frames++;
      window.rate = (frames * 1000) / (performance.now() - startedAt);
      requestAnimationFrame(count);
    };
    requestAnimationFrame(count);
  });
  await inspector.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 500,
    yDistance: -DISTANCE,
    speed: SPEED,
    preventFling: true,
  });
  const rate = await page.evaluate('window.rate');
  await context.close();
  return rate;
}

/**
 * Measures how smoothly a communication road of 1,000 topics scrolls, and compares how fast roads of 1,000
 * and of 100 topics are drawn.
 */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const [long, short] = await inTurns(
    OPENINGS,
    () => drawing(browser, address, 1000),
    () => drawing(browser, address, 100),
  );
  const rates = [];
  for (let turn = 0; turn < SCROLLS; turn++) rates.push(await scrolling(browser, address, 1000));
  return {
    'Road of 1,000 topics, frames a second': median(rates),
    'Road of 100 topics, ms to draw': median(short),
    // This should stay under 1.5 times the figure before it.
    'Road of 1,000 topics, ms to draw': median(long),
  };
}
