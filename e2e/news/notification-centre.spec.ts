/*
 * Opens the notification centre from the bell and checks its tabs, its notices and its way out.
 * The first test gives the server a fixed feed, swipes from the news to the notices and follows
 * two of them. The second makes the feed request fail and expects both a retry button and a
 * working way back.
 */
import { button, expect, learnTab, test } from '../test';

test.use({ pageClock: 'fast' });

/**
 * The news tab is current but empty. Notice 7 names a tab of the app, while notice 8 holds a
 * script address, which the app must refuse to open.
 */
const CENTRE = {
  tabs: [
    { type: 'NEWSFEED', is_current: true, data: { posts: [], total_page: 1 } },
    {
      type: 'NOTIFICATION',
      has_new_post: true,
      data: {
        'noti-campaigns': [
          {
            id: 7,
            title: 'Tra từ nhanh hơn',
            content: 'Gõ sai vẫn ra',
            router_button_tab: 'tab_dict',
          },
          { id: 8, title: 'Trang lạ', content: 'Không mở', post_url: 'javascript:alert(1)' },
        ],
        total_page: 1,
      },
    },
  ],
};

test('the bell leads to the notices, and a notice leads to what it is about', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await server.answerWith('GET /feed', CENTRE);
  await page.goto('/');
  await page.getByRole('button', { name: /^Thông báo/ }).click();
  await expect(page.getByRole('tab', { name: 'Bảng tin', selected: true })).toBeVisible();

  // Swipes to the next tab with the mouse. This is retried, because a screen that has just opened takes no
  // presses yet.
  await expect(async () => {
    await page.mouse.move(330, 600);
    await page.mouse.down();
    await page.mouse.move(40, 600, { steps: 8 });
    await page.mouse.up();
    await expect(
      page.getByRole('tab', { name: 'Thông báo, có tin mới', selected: true }),
    ).toBeVisible({ timeout: 1000 });
  }).toPass();
  // Opening the centre asks for the feed without a tab, and the swipe adds one request for the
  // first page of notices. Further swipe attempts must not add more.
  const asked = await server.received('GET /feed');
  expect(asked.map(({ query }) => [query.tab_type, query.page])).toEqual([
    [undefined, undefined],
    ['NOTIFICATION', '1'],
  ]);

  // The refused notice comes first, because the centre has to stay open for the press on the other
  // one.
  await button(page, 'Tìm hiểu ngay').nth(1).click();
  await expect(page.getByText('Không mở được trang này, bạn thử lại sau nhé!')).toBeVisible();
  await button(page, 'Tìm hiểu ngay').first().click();
  await expect(page.getByRole('tab', { name: 'Gym', selected: true })).toBeVisible();
});

test('a learner can leave the notification centre if it fails to load', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  // Set before the page loads, so the very first feed request already fails.
  await server.answer('GET /feed', { isDropped: true });
  await page.goto('/');
  await page.getByRole('button', { name: /^Thông báo/ }).click();
  await expect(button(page, 'Thử lại')).toBeVisible();
  await button(page, 'Quay lại').first().click();
  await expect(learnTab(page)).toBeVisible();
});
