import { setClock } from './fast-clock';
import { button, expect, learnTab, test } from './test';

test.use({ pageClock: 'fast' });

const HOME_ENTRY = '/communicate/home_entry_screen';
const LEVEL = '/learnfeed/level';

test('a new learner meets the start screen and goes on to the tabs', async ({
  page,
  server,
  deviceId,
}) => {
  await server.answer('/learnfeed/personal', { delay: 500 });
  await page.goto('/');
  const splash = await page.getByText('Phiên bản 1.0.0').elementHandle();
  await expect.poll(() => server.received('/learnfeed/personal')).toHaveLength(1);
  // Drawn anew when the rest of the app has loaded, its picture would flash.
  expect(await splash?.evaluate((element) => element.isConnected)).toBe(true);
  await expect(page.getByText('Chào mừng bạn đến với The Lumora')).toBeVisible();

  const [request] = await server.received('/learnfeed/personal');
  expect(request?.query).toMatchObject({ device_id: deviceId, app_device_id: deviceId });
  expect(request?.headers.authorization).toBeUndefined();
  expect(await server.received(HOME_ENTRY)).toEqual([]);

  await page.getByText('Bắt đầu ngay').click();
  // The levels of the road, which comes a moment later, are tabs too.
  const bar = page.getByRole('tablist').filter({ has: learnTab(page) });
  await expect(bar.getByRole('tab')).toHaveText(['Learn', 'Quibo', 'Gym', 'Profile']);
});

test('all fonts are there before a second screen can open', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  const missing = () =>
    page.evaluate(() =>
      [...document.fonts].filter(({ status }) => status !== 'loaded').map(({ family }) => family),
    );
  await expect.poll(missing).toEqual([]);
  expect(await page.evaluate(() => document.fonts.size)).toBe(6);
});

test('a failed start tells why and can be tried again', async ({ page, server }) => {
  await server.answer(LEVEL, {
    httpStatus: 500,
    body: { status: 500, message: 'Máy chủ đang bận' },
    times: 1,
  });
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  await start.click({ trial: true });
  await setClock(page, 'real');
  await start.click();
  await expect(page.getByText('Máy chủ đang bận')).toBeVisible();
  await start.click();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});

const entry = (screen_type: string) => ({ screens: [{ screen_type, data: {} }] });

/** What the server says at the start, and the screen that it leads to. */
const starts: [string, { entry?: unknown; level?: unknown }, string][] = [
  ['onboarding done', {}, 'Learn'],
  ['no entry at all', { entry: {} }, 'Learn'],
  ['an empty level reply', { level: null }, 'Learn'],
  ['back after a pause', { entry: entry('RETENTION_WELCOME_BACK') }, 'Đập tay với Quibo nào!'],
  ['a message in a bottle', { entry: entry('RETENTION_SUMMARY_BOTTLE') }, 'Chạm để mở chai thư'],
  [
    'onboarding led by the server',
    { level: { is_completed_on_board: false, communicate_onboard_ab_type: 'B' } },
    'Chạm vào đây để bắt đầu',
  ],
  [
    'the first kind of onboarding',
    { level: { is_completed_on_board: false, communicate_onboard_ab_type: 'A' } },
    'Tên của bạn là gì?',
  ],
];

for (const [name, replies, screen] of starts) {
  test(`a signed-in learner, ${name}: ${screen}`, async ({ page, server, signIn }) => {
    const { token } = await signIn();
    if (replies.entry) await server.answerWith(HOME_ENTRY, replies.entry);
    if ('level' in replies) await server.answerWith(LEVEL, replies.level);
    await page.goto('/');
    await expect(page.getByText(screen, { exact: true })).toBeVisible();
    const [profile] = await server.received('/usersv/api/v1/user');
    expect(profile?.headers.authorization).toBe(token);

    // Nothing lies beneath the first screen: Back leaves the app and never shows a bare spinner.
    await page.goBack();
    await expect(page.getByText('Phiên bản')).toBeHidden();
  });
}

test.describe('when the server fails at the start', () => {
  const failure = { httpStatus: 500, body: { status: 500, message: 'x' } };
  for (const path of ['/usersv/api/v1/user', HOME_ENTRY, LEVEL]) {
    test(`${path}: the learner can learn all the same`, async ({ page, server, signIn }) => {
      await signIn();
      await server.answer(path, failure);
      await page.goto('/');
      await expect(learnTab(page)).toBeVisible();
    });
  }

  const ended = { httpStatus: 449, body: { status: 449, message: 'Hết phiên' } };
  for (const path of ['/usersv/api/v1/user', HOME_ENTRY, LEVEL]) {
    test(`${path}: an ended session leads to the start screen, whatever the link`, async ({
      page,
      server,
      signIn,
    }) => {
      await signIn();
      await server.answer(path, ended);
      await page.goto('/HOME_WORD_SCREEN');
      await page.getByText('Ok, tớ hiểu rồi').click();
      await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
      await expect(page.getByRole('tab')).toHaveCount(0);
    });
  }
});

test('a server that does not answer keeps nobody from learning', async ({
  page,
  server,
  signIn,
}) => {
  const profile = '/usersv/api/v1/user';
  await signIn();
  await server.answer(profile, { delay: 60_000 });
  await page.clock.install();
  await page.goto('/');
  await expect.poll(() => server.received(profile)).toHaveLength(1);
  await page.clock.fastForward(15_000);
  await expect(learnTab(page)).toBeVisible();
});

test('a database that never opens keeps nobody from learning', async ({ page }) => {
  await page.addInitScript(() => {
    IDBFactory.prototype.open = () => new EventTarget() as IDBOpenDBRequest;
  });
  await page.clock.install();
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  await expect(async () => {
    await page.clock.fastForward(5000);
    await expect(start).toBeVisible({ timeout: 500 });
  }).toPass();
  await start.click();
  await expect(learnTab(page)).toBeVisible();
});

test('both ways on are in reach in a low window', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 560 });
  await page.goto('/');
  await expect(page.getByText('Bắt đầu ngay')).toBeInViewport({ ratio: 1 });
  await expect(page.getByText('Tôi đã có tài khoản')).toBeInViewport({ ratio: 1 });
});

test('on a tablet the app stays inside its frame', async ({ page }) => {
  await page.setViewportSize({ width: 820, height: 1180 });
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  await expect(learnTab(page)).toBeInViewport({ ratio: 1 });
  expect(await page.locator('body').boundingBox()).toMatchObject({ width: 375, height: 812 });
});

test.describe('in a desktop window', () => {
  test.use({ isMobile: false, viewport: { width: 1280, height: 901 } });

  test('what is fixed to the page stays in the frame, which moves with the window', async ({
    page,
  }) => {
    await page.goto('/');
    const fixed = page.locator('#fixed');
    await page.evaluate(() => {
      document.body.insertAdjacentHTML(
        'beforeend',
        '<p id="fixed" style="position: fixed; inset: 0; margin: 0">.</p>',
      );
    });
    expect(await fixed.boundingBox()).toEqual({ x: 452, y: 44, width: 375, height: 812 });
    await page.setViewportSize({ width: 1000, height: 600 });
    await expect.poll(() => fixed.boundingBox()).toEqual({ x: 312, y: 0, width: 375, height: 600 });
  });

  test('the frame stands on whole pixels, or clips get a black edge', async ({ page }) => {
    await page.goto('/');
    expect(await page.locator('body').boundingBox()).toMatchObject({ x: 452, y: 44, width: 375 });
  });
});

test('three requests that find the session ended give one notice', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  for (const path of ['/personal/notification_topics', '/campaign/1', HOME_ENTRY]) {
    await server.answer(path, {
      httpStatus: 449,
      body: { status: 449, message: 'Hết phiên' },
      delay: 400,
    });
  }
  await page.goto('/');
  await expect(page.getByText('Hết phiên')).toHaveCount(1);
  await page.getByText('Ok, tớ hiểu rồi').click();
  await expect(page.getByText('Hết phiên')).toHaveCount(0);
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  const guests = await server.received('/learnfeed/personal');
  expect(guests.at(-1)?.headers.authorization).toBeUndefined();
});

test('a link waits for the start-up, and opens only what is meant for links', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/SETTING_SCREEN');
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('SETTING_SCREEN')).toBeHidden();
});

test('a link opens once, also when a page inside the app sends messages', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=Icon');
  await expect(button(page, 'Back')).toBeVisible();
  await page.goBack();
  const list = page.getByRole('tab', { name: 'Widgets' });
  await expect(list).toBeVisible();
  await page.evaluate(() => window.postMessage('A video says this.'));
  await page.waitForTimeout(300);
  await expect(list).toBeVisible();
});

for (const address of ['//', '/__proto__', '/?widget=%E0%A4%A']) {
  test(`the broken link ${address} opens the app as usual`, async ({ page, baseURL }) => {
    await page.goto(`${baseURL}${address}`);
    await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  });
}
