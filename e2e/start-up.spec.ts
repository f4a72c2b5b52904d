/*
 * These tests cover the start of the app: the first screen for guests and signed-in learners,
 * replies that fail, hang or report an ended session, links into the app, and the position of its
 * frame in the window. Replies, sign-in and changes to the browser are set up before `page.goto`,
 * because the start sends its requests straight away. Time normally runs on the fast page clock;
 * tests of time limits install Playwright's clock instead and jump ahead. The recorded requests
 * show what was sent, and with which token.
 */
import { setClock } from './fast-clock';
import { button, expect, learnTab, test } from './test';

test.use({ pageClock: 'fast' });

const HOME_ENTRY = '/communicate/home_entry_screen';
const LEVEL = '/learnfeed/level';

test('a new learner sees the start screen, and continues to the tabs', async ({
  page,
  server,
  deviceId,
}) => {
  // The delay keeps the splash on the screen long enough to get hold of its element below.
  await server.answer('/learnfeed/personal', { delay: 500 });
  await page.goto('/');
  // Holds the element itself, not a locator. If the splash were rendered again, a locator would
  // find the new copy, while this element would no longer be connected to the page.
  const splash = await page.getByText('Phiên bản 1.0.0').elementHandle();
  await expect.poll(() => server.received('/learnfeed/personal')).toHaveLength(1);
  // The splash must not be rendered again when the rest of the app has loaded, because its picture would
  // flash.
  expect(await splash?.evaluate((element) => element.isConnected)).toBe(true);
  await expect(page.getByText('Chào mừng bạn đến với The Lumora')).toBeVisible();

  const [request] = await server.received('/learnfeed/personal');
  expect(request?.query).toMatchObject({ device_id: deviceId, app_device_id: deviceId });
  expect(request?.headers.authorization).toBeUndefined();
  // A guest's start must not ask for the home entry screen, which is requested for signed-in
  // learners.
  expect(await server.received(HOME_ENTRY)).toEqual([]);

  await page.getByText('Bắt đầu ngay').click();
  // Searches only in the bar, because the road's levels are tabs, too, and appear a moment later.
  const bar = page.getByRole('tablist').filter({ has: learnTab(page) });
  await expect(bar.getByRole('tab')).toHaveText(['Learn', 'Quibo', 'Gym', 'Profile']);
});

test('all fonts and sound effects load while the start screen is shown', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  // Returns the names of the families, so that a failure shows which fonts are still missing.
  const missing = () =>
    page.evaluate(() =>
      [...document.fonts].filter(({ status }) => status !== 'loaded').map(({ family }) => family),
    );
  await expect.poll(missing).toEqual([]);
  // An empty set of fonts would also pass the check above, so the number is checked as well.
  expect(await page.evaluate(() => document.fonts.size)).toBe(6);
  const effects = () =>
    page.evaluate(
      () =>
        performance.getEntriesByType('resource').filter(({ name }) => name.endsWith('.mp3')).length,
    );
  await expect.poll(effects).toBe(12);
});

test('the start screen does not move for a learner who prefers reduced motion', async ({
  page,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  // This runs before the app's own scripts and then looks at the page on every frame, so even a
  // short fade is noticed.
  await page.addInitScript(() => {
    const look = () => {
      // Matches an inline style such as `opacity: 0.4`, which exists only in the middle of a fade.
      // The end values `opacity: 0` and `opacity: 1` don't match.
      if (document.querySelector('[style^="opacity: 0."]')) Object.assign(window, { moved: true });
      requestAnimationFrame(look);
    };
    look();
  });
  await page.goto('/');
  // A trial click presses nothing. It waits until the button is visible, enabled and no longer
  // moving, so the start screen has settled before the flag is read.
  await button(page, 'Bắt đầu ngay').click({ trial: true });
  expect(await page.evaluate(() => 'moved' in window)).toBe(false);
});

test('a failed start shows the reason, and can be tried again', async ({ page, server }) => {
  // Only one request fails, so the second press of the button can succeed.
  await server.answer(LEVEL, {
    httpStatus: 500,
    body: { status: 500, message: 'Máy chủ đang bận' },
    times: 1,
  });
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  await start.click({ trial: true });
  // The error appears after the next press, and on the fast clock it could be gone before the
  // check sees it.
  await setClock(page, 'real');
  await start.click();
  await expect(page.getByText('Máy chủ đang bận')).toBeVisible();
  await start.click();
  await expect(page.getByRole('tab', { name: 'Learn' })).toBeVisible();
});

const entry = (screen_type: string) => ({ screens: [{ screen_type, data: {} }] });

/** Replies of the server at the start, and a text on the screen to which they lead. */
const starts: [string, { entry?: unknown; level?: unknown }, string][] = [
  ['onboarding done', {}, 'Learn'],
  ['an empty home entry reply', { entry: {} }, 'Learn'],
  ['an empty level reply', { level: null }, 'Learn'],
  ['back after a pause', { entry: entry('RETENTION_WELCOME_BACK') }, 'Đập tay với Quibo nào!'],
  ['a message in a bottle', { entry: entry('RETENTION_SUMMARY_BOTTLE') }, 'Chạm để mở chai thư'],
  [
    'the newer onboarding not done yet',
    { level: { is_completed_on_board: false, communicate_onboard_ab_type: 'B' } },
    'Chạm vào đây để bắt đầu',
  ],
  [
    'the older onboarding not done yet',
    { level: { is_completed_on_board: false, communicate_onboard_ab_type: 'A' } },
    'Tên của bạn là gì?',
  ],
];

for (const [name, replies, screen] of starts) {
  test(`a signed-in learner starts with "${screen}": ${name}`, async ({ page, server, signIn }) => {
    const { token } = await signIn();
    if (replies.entry) await server.answerWith(HOME_ENTRY, replies.entry);
    // `in` is needed because `null` is itself one of the replies to test. A check like the one for
    // `entry` would skip it, and the server would send its usual level; the empty entry `{}`
    // passes that check because an object is truthy.
    if ('level' in replies) await server.answerWith(LEVEL, replies.level);
    await page.goto('/');
    await expect(page.getByText(screen, { exact: true })).toBeVisible();
    const [profile] = await server.received('/usersv/api/v1/user');
    expect(profile?.headers.authorization).toBe(token);

    // There is no screen beneath the first one, so Back leaves the app. It must not bring back the splash.
    await page.goBack();
    await expect(page.getByText('Phiên bản')).toBeHidden();
  });
}

test.describe('when the server fails at the start', () => {
  const failure = { httpStatus: 500, body: { status: 500, message: 'x' } };
  for (const path of ['/usersv/api/v1/user', HOME_ENTRY, LEVEL]) {
    test(`a learner can still learn after a failure of ${path}`, async ({
      page,
      server,
      signIn,
    }) => {
      await signIn();
      await server.answer(path, failure);
      await page.goto('/');
      await expect(learnTab(page)).toBeVisible();
    });
  }

  const ended = { httpStatus: 449, body: { status: 449, message: 'Hết phiên' } };
  for (const path of ['/usersv/api/v1/user', HOME_ENTRY, LEVEL]) {
    test(`if ${path} reports that the session has ended, even a link leads to the start screen`, async ({
      page,
      server,
      signIn,
    }) => {
      await signIn();
      await server.answer(path, ended);
      // The link names a screen inside the app, but the ended session must take precedence over
      // it.
      await page.goto('/HOME_WORD_SCREEN');
      await page.getByText('Ok, tớ hiểu rồi').click();
      await expect(page.getByText('Tôi đã có tài khoản')).toBeVisible();
      // No tabs may remain, not even beneath the start screen.
      await expect(page.getByRole('tab')).toHaveCount(0);
    });
  }
});

test("a learner can still learn if the server doesn't answer", async ({ page, server, signIn }) => {
  const profile = '/usersv/api/v1/user';
  await signIn();
  await server.answer(profile, { delay: 60_000 });
  // The clock has to be installed before the page loads, so that the app's timers are set on it.
  await page.clock.install();
  await page.goto('/');
  // The jump must wait for the request: a time limit that starts after the jump wouldn't be
  // reached by it.
  await expect.poll(() => server.received(profile)).toHaveLength(1);
  // This moves the page's clock and not the server's delay of 60 seconds, so the tabs can only
  // appear because the app has stopped waiting.
  await page.clock.fastForward(15_000);
  await expect(learnTab(page)).toBeVisible();
});

test("a learner can still learn if the browser's database never opens", async ({ page }) => {
  await page.addInitScript(() => {
    // The returned object never fires `success` or `error`, so whoever opens the database waits
    // without end and can't react to a failure.
    IDBFactory.prototype.open = () => new EventTarget() as IDBOpenDBRequest;
  });
  await page.clock.install();
  await page.goto('/');
  const start = page.getByText('Bắt đầu ngay');
  // One jump may not be enough, because a wait that begins after it needs another. Each round
  // moves the clock five seconds further, until the start screen is there.
  await expect(async () => {
    await page.clock.fastForward(5000);
    await expect(start).toBeVisible({ timeout: 500 });
  }).toPass();
  await start.click();
  await expect(learnTab(page)).toBeVisible();
});

test('both buttons of the start screen are in view in a low browser window', async ({ page }) => {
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
  // The window is larger than the frame in both directions, so the frame keeps its full size of
  // 375 by 812.
  expect(await page.locator('body').boundingBox()).toMatchObject({ width: 375, height: 812 });
});

test.describe('in a desktop browser', () => {
  test.use({ isMobile: false, viewport: { width: 1280, height: 901 } });

  test('fixed elements stay in the frame, which moves when the browser window changes', async ({
    page,
  }) => {
    await page.goto('/');
    const fixed = page.locator('#fixed');
    // With `inset: 0` the element fills whatever it is fixed to. Its box therefore shows the
    // frame; fixed to the window, it would measure 1280 by 901.
    await page.evaluate(() => {
      document.body.insertAdjacentHTML(
        'beforeend',
        '<p id="fixed" style="position: fixed; inset: 0; margin: 0">.</p>',
      );
    });
    expect(await fixed.boundingBox()).toEqual({ x: 452, y: 44, width: 375, height: 812 });
    // The window is now lower than 812, so the frame shrinks to 600 and starts at the top.
    // Horizontally, (1000 - 375) / 2 = 312.5 becomes 312.
    await page.setViewportSize({ width: 1000, height: 600 });
    await expect.poll(() => fixed.boundingBox()).toEqual({ x: 312, y: 0, width: 375, height: 600 });
  });

  test('the frame is placed on whole pixels, because clips would otherwise get a black edge', async ({
    page,
  }) => {
    await page.goto('/');
    // Exact centring would give (1280 - 375) / 2 = 452.5 and (901 - 812) / 2 = 44.5. The odd
    // height of 901 is what makes the vertical position a fraction, too.
    expect(await page.locator('body').boundingBox()).toMatchObject({ x: 452, y: 44, width: 375 });
  });
});

test('three requests that find the session ended cause only one notice', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  // The shared delay lets the requests overlap, so one session end is reported several times.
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
  // A second notice waiting behind the first would show up here.
  await expect(page.getByText('Hết phiên')).toHaveCount(0);
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();

  await page.reload();
  await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  const guests = await server.received('/learnfeed/personal');
  // After a reload the app must still be a guest: its latest request carries no token.
  expect(guests.at(-1)?.headers.authorization).toBeUndefined();
});

test('a link can only open screens that are meant for links', async ({ page, signIn }) => {
  await signIn();
  await page.goto('/SETTING_SCREEN');
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('SETTING_SCREEN')).toBeHidden();
});

test('a link opens its screen only once, even if a page inside the app sends messages', async ({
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
  // There is no event to wait for when nothing should happen. Without the pause, the next check
  // could pass before a wrongly opened screen appears.
  await page.waitForTimeout(300);
  await expect(list).toBeVisible();
});

// An address without a path name, a name that every plain object inherits, and an incomplete
// percent sequence, on which `decodeURIComponent` throws.
for (const address of ['//', '/__proto__', '/?widget=%E0%A4%A']) {
  test(`the broken link ${address} opens the app as usual`, async ({ page, baseURL }) => {
    // The base address is put in front by hand, because `//` alone would be read as the start of a
    // host name and not as a path.
    await page.goto(`${baseURL}${address}`);
    await expect(page.getByText('Bắt đầu ngay')).toBeVisible();
  });
}
