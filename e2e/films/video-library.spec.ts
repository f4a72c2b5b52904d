/*
 * Walks through the video library: its rows, the screens behind them, loading page by page,
 * reloading and errors. The setup before each test fills the server with small numbered lists and
 * opens the library, so a test starts with the first page already fetched. The numbers in the
 * names show which reply is on the screen, and `pagesAsked` shows what was requested. As the reply
 * set last is given first, a test can put its own replies before those of the setup.
 */
import type { Page } from '@playwright/test';

import { button, expect, placeAtRest, test, type ServerDesk } from '../test';

const NEW = '/video/new';
const TOPICS = '/topic/list';
const COFFEE = '/learnext/api/v1/topic/coffee';
const BEST = '/learnext/api/v1/topic/best';

/**
 * Both ends are included: `videos(6, 7)` gives two videos. Fields in `more` replace the default
 * ones.
 */
const videos = (first: number, last: number, more = {}) =>
  Array.from({ length: last - first + 1 }, (_, index) => ({
    id: first + index,
    name: `Video ${first + index}`,
    view_status: null,
    ...more,
  }));

/**
 * The word boundary keeps `Video 1` from also matching `Video 12`.
 */
const video = (page: Page, id: number) =>
  page.getByRole('button', { name: new RegExp(`Video ${id}\\b`) });

async function answerPages(server: ServerDesk, path: string, ...pages: object[][]) {
  // The server first gives the reply that was set last. So the pages are set in reverse order.
  for (const list_video of pages.reverse()) {
    const body = { status: 200, data: { list_video, total_page: pages.length } };
    await server.answer(path, { body, times: 1 });
  }
}

const pagesAsked = async (server: ServerDesk, path: string) =>
  (await server.received(path)).map(({ query }) => query.page);

test.beforeEach(async ({ page, server, signIn }) => {
  await signIn();
  await server.answerWith('/topic/recommendation', [
    { link: BEST, title: 'Hay nhất tuần', sub_title: 'cho bạn' },
  ]);
  await server.answerWith(TOPICS, {
    topics: [{ api_link: COFFEE, name: 'Cà phê', total_video: 9 }],
    total_page: 1,
  });
  await answerPages(server, NEW, videos(1, 5), videos(6, 7));
  // The three videos differ in state and level, so that one look at the row covers each label.
  // Only the first has a length.
  await answerPages(server, COFFEE, [
    { id: 21, name: 'Video 21', view_status: 0, level: 'A2', time: '0:15' },
    { id: 22, name: 'Video 22', view_status: 1, level: 'C1' },
    { id: 23, name: 'Video 23', view_status: null, level: 'B1' },
  ]);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Thư viện video').click();
  await expect(video(page, 1)).toBeVisible();
});

test('a learner looks through the library, a recommended topic and all new videos', async ({
  page,
  server,
}) => {
  // State 0 reads as being watched, 1 as watched, and null has no label. The levels A2, B1 and C1
  // become easy, medium and hard. A missing length leaves nothing between the level and the name.
  await expect(video(page, 21)).toHaveText(/^đang xemDễ0:15Video 21/);
  await expect(video(page, 22)).toHaveText(/^đã xemKhóVideo 22/);
  await expect(video(page, 23)).toHaveText(/^VừaVideo 23/);

  expect(await pagesAsked(server, NEW)).toEqual(['1']);
  // The wheel acts on what is under the mouse, so the pointer has to be over the row before it can
  // be scrolled sideways.
  await video(page, 1).hover();
  await page.mouse.wheel(2000, 0);
  await expect(video(page, 7)).toBeAttached();
  expect(await pagesAsked(server, NEW)).toEqual(['1', '2']);

  await server.answerWith(BEST, videos(31, 36));
  await button(page, 'CHO BẠN Hay nhất tuần').click();
  await expect(page.getByRole('heading', { name: 'Hay nhất tuần' })).toBeVisible();
  await video(page, 36).scrollIntoViewIfNeeded();
  await button(page, 'Quay lại').click();
  // This reply is a plain list without `total_page`, so scrolling to its last video must not
  // request another page.
  expect(await pagesAsked(server, BEST)).toEqual(['1']);

  // The replies of the setup have each been used once, so the full list needs two pages of its
  // own.
  await answerPages(server, NEW, videos(1, 12), videos(13, 14));
  await button(page, 'Video mới Xem tất cả').click();
  await expect(page.getByRole('heading', { name: 'Video mới' })).toBeVisible();
  await video(page, 12).last().scrollIntoViewIfNeeded();
  await expect(video(page, 14)).toBeAttached();
  await button(page, 'Quay lại').click();
  await expect(page.getByRole('heading', { name: 'Thư viện video' })).toBeVisible();
});

test('pulling the library down reloads it, even if a part of it fails to load', async ({
  page,
  server,
}) => {
  // No `times` is given, so the topics go on failing, while the new videos load normally.
  await server.answer(TOPICS, { httpStatus: 500, body: {} });
  await answerPages(server, NEW, videos(41, 42));
  const { x, y } = await placeAtRest(page.getByText('Hay nhất tuần'));
  await page.mouse.move(x, y);
  await page.mouse.down();
  // The pull is made in five steps, so that the page receives moves along the way and not one
  // jump.
  await page.mouse.move(x, y + 200, { steps: 5 });
  await page.mouse.up();
  await expect(video(page, 42)).toBeVisible();
  await expect(video(page, 21)).toHaveCount(0);
  // The cards of the topics stay until new ones have loaded.
  await expect(button(page, 'Cà phê 9 video')).toBeVisible();

  await server.answer(COFFEE, { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Cà phê 9 video').click();
  await expect(page.getByText('Ui, có lỗi mất rồi')).toBeVisible();
  // This is one page with no videos in it, not a lack of pages. It leads to the message for an
  // empty topic instead of an error.
  await answerPages(server, COFFEE, []);
  await button(page, 'Tải lại').click();
  await expect(page.getByText('Hic, chưa có nội dung cho hôm nay rồi.')).toBeVisible();
});

test('a learner can retry a library that cannot be loaded', async ({ page, server }) => {
  await server.answer(TOPICS, { httpStatus: 500, body: {}, times: 2 });
  // The setup has already loaded the library, so the test leaves it and comes back to make it load
  // again.
  await button(page, 'Quay lại').click();
  await button(page, 'Thư viện video').click();
  await button(page, 'Thử lại').click();
  await expect(button(page, 'Cà phê 9 video')).toBeVisible();
  await expect(button(page, 'Thử lại')).toBeHidden();
});
