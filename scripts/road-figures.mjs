import { require as load } from 'tsx/cjs/api';

/** How much slower the processor is than here: a phone of a few years ago. */
const SLOWDOWN = 4;

/** Each opening is measured this often. */
const OPENINGS = 5;

/** How far the learner scrolls, in points, and how many of them in a second. */
const DISTANCE = 15_000;
const SPEED = 1500;

const { longRoadReplies } = load('../server/features/communication-road.ts', import.meta.url);

/** Notes when the road's answer has come, and when the topic where the learner stands is drawn. */
function watchRoad(topic) {
  const look = () => {
    const card = [...document.querySelectorAll('[aria-expanded=true]')].some(({ textContent }) =>
      textContent.startsWith(`${topic}. `),
    );
    if (card) window.drawnAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

/** Opens the Learn tab of a guest amid a road of this length, on a slow processor. */
export async function openRoad(browser, address, length) {
  const deviceId = `road-${length}-${Math.random().toString(36).slice(2)}`;
  const topic = length / 2;
  const { home, lessons } = longRoadReplies(length, topic, new URL(address).host);
  const answers = {
    '/learnfeed/branches': {
      branches: [{ branch_id: 2, branch_type: 'GIAO_TIEP' }],
      cur_branch_id: 2,
    },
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

  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.addInitScript((id) => localStorage.setItem('device-id', id), deviceId);
  await page.addInitScript(watchRoad, topic);
  const inspector = await context.newCDPSession(page);
  await inspector.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN });
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.waitForFunction('window.drawnAt');
  const wait = await page.evaluate(() => {
    const [answer] = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.includes('/communicate/topics'));
    return window.drawnAt - answer.responseEnd;
  });
  return { context, page, inspector, wait };
}

/** Milliseconds from the road's answer to its drawing. */
export async function drawing(browser, address, length) {
  const { context, wait } = await openRoad(browser, address, length);
  await context.close();
  return wait;
}

/** Frames a second while the learner scrolls through a long road. */
export async function scrolling(browser, address, length) {
  const { context, page, inspector } = await openRoad(browser, address, length);
  await page.waitForTimeout(2000);
  await page.evaluate(() => {
    window.frames = 0;
    const count = () => {
      window.frameCount = (window.frameCount ?? 0) + 1;
      requestAnimationFrame(count);
    };
    count();
    window.scrollStart = performance.now();
  });
  await inspector.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 500,
    yDistance: -DISTANCE,
    speed: SPEED,
    preventFling: true,
  });
  const rate = await page.evaluate(
    () => (window.frameCount * 1000) / (performance.now() - window.scrollStart),
  );
  await context.close();
  return rate;
}
