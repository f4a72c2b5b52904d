/*
 * Checks which campaigns from the server the app shows when it starts, when it shows them, and
 * where their buttons lead. The tests sign a learner in, set the server's reply for `CAMPAIGN`,
 * and only then open a page, because the reply must be ready when the app asks for it. Some tests
 * also delay or replace another reply, to control whether the offer comes before or after a screen
 * opens.
 */
import { button, expect, learnTab, test } from '../test';

test.use({ pageClock: 'fast' });

const CAMPAIGN = '/campaign/1';

/**
 * `is_required` is missing here, so a test that spreads this object adds it.
 */
const update = {
  id: 7,
  type: 'UPDATE',
  version_app_update: '1.10.0',
  title: 'Phiên bản mới',
  content: 'Có nhiều bài học mới.',
};

test("a required update can't be put off @production", async ({ page, server, signIn }) => {
  await signIn();
  await server.answerWith(CAMPAIGN, { ...update, is_required: true });
  await page.goto('/');
  await expect(page.getByText('Phiên bản mới')).toBeVisible();
  await expect(page.getByText('Để sau')).toBeHidden();

  await page.touchscreen.tap(10, 10);
  await page.goBack();
  // A popup that is closing may still be visible for a moment. The pause gives it time to go, so
  // that the last check can't pass too early.
  await page.waitForTimeout(700);
  await expect(page.getByText('Phiên bản mới')).toBeVisible();
});

test("an update to a version older than the app isn't shown @production", async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  // The update is required as well, which shows that the version decides first.
  await server.answerWith(CAMPAIGN, {
    ...update,
    version_app_update: '0.9.0',
    is_required: true,
  });
  await page.goto('/');
  // A popup that hasn't loaded yet also counts as hidden, so the test first waits for the home
  // screen.
  await expect(learnTab(page)).toBeVisible();
  await expect(page.getByText('Phiên bản mới')).toBeHidden();
});

for (const [route, shown] of [
  ['NOTIFICATION_FROM_KIVO_PRO_SCREEN', 'Thông báo'],
  ['LEARN_CLUB_SCREEN', 'CLUB'],
  // This route exists, but no screen belongs to it, so it leads home.
  ['WELCOME_SCREEN', 'Learn'],
  ['NO_SUCH_SCREEN', 'Learn'],
]) {
  test(`a campaign for ${route} leads to ${shown} @production`, async ({
    page,
    server,
    signIn,
  }) => {
    await signIn();
    await server.answerWith(CAMPAIGN, {
      id: 8,
      type: 'ROUTE',
      is_open: true,
      title: 'Xem có gì mới',
      router_button_tab: route,
      banner_url: '/no-picture.png',
    });
    await page.goto('/');
    await expect(page.getByText('Xem có gì mới')).toBeVisible();
    await page.getByRole('button', { name: 'Xem ngay' }).click();
    await expect(page.getByText('Xem có gì mới')).toBeHidden();
    // The match is exact, because a short word such as "Learn" could also be part of a longer
    // text.
    await expect(page.getByText(shown!, { exact: true })).toBeVisible();
    // One request means that the tap was reported, and not twice.
    expect(await server.received('PUT /noti-campaign/8')).toHaveLength(1);
  });
}

const offer = { id: 9, type: 'ROUTE', is_open: true, title: 'Xem có gì mới' };
/**
 * The app sends this request after it has asked for the offer, and needs the reply to open the first screen.
 * If the reply is delayed, the offer arrives before that screen opens.
 */
const LAST_ANSWER = '/communicate/home_entry_screen';

test('an offer waits until the learner has left the screen that a link opened', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answerWith(CAMPAIGN, offer);
  await server.answer(LAST_ANSWER, { delay: 500 });
  await page.goto('/HOME_WORD_SCREEN');
  await expect(button(page, 'Quay lại')).toBeVisible();
  // The pause is much longer than the delay of 500 ms, so the offer has had time to appear wrongly
  // over the linked screen.
  await page.waitForTimeout(2000);
  await expect(page.getByText(offer.title)).toBeHidden();
  await button(page, 'Quay lại').click();
  await expect(page.getByText(offer.title)).toBeVisible();
});

// The first case signs the learner out with the delayed reply that the first screen needs, the
// second with an immediate reply to a request for topics. `as const` keeps each row a tuple, so
// `path` stays a string and `delay` a number.
for (const [moment, path, delay] of [
  ['before the first screen', LAST_ANSWER, 500],
  ['on the first screen', '/communicate/topics', 0],
] as const) {
  test(`an offer isn't shown if the server signs the learner out ${moment}`, async ({
    page,
    server,
    signIn,
  }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP' });
    await server.answerWith(CAMPAIGN, offer);
    await server.answer(path, { httpStatus: 448, body: { status: 448 }, delay });
    await page.goto('/');
    await expect(page.getByText('Ok, tớ hiểu rồi')).toBeVisible();
    // An offer that comes late would only show after the sign-out message, so the test gives it
    // another second.
    await page.waitForTimeout(1000);
    await expect(page.getByText(offer.title)).toBeHidden();
  });
}
