import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, changeReply, learnTab } from '../test';

const EMMA = 'Làm quen với Emma';

const start = (page: Page) => button(page, 'Bắt đầu');
const openTab = (page: Page) => page.getByRole('tab', { name: 'Quibo' }).click();
const openEmma = (page: Page) => button(page, new RegExp(EMMA)).click();

/** A task on the card at the beginning of the talk with Emma. It shows that the talk has opened. */
const inTalk = (page: Page) => page.getByText('- Chào Emma và nói tên của bạn');

/** Changes fields in the record of Emma's situation. */
const changeEmma = (page: Page, change: object) =>
  changeReply(page, /ai_conversation\/topics\/\d+\?/, () => change);

test('a learner opens a talk from the Quibo tab, after a look at its sample sentences', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await openTab(page);
  await openEmma(page);
  await expect(page.getByText('NHIỆM VỤ')).toBeInViewport();

  await button(page, 'Mẫu câu nên dùng').click();
  const voice = page.waitForRequest(/hi-emma.*\.mp3/);
  await button(page, /^Hi Emma!/).click();
  await voice;
  await button(page, 'Quay lại').last().click();
  await expect(start(page)).toBeInViewport();

  await button(page, 'Mẫu câu nên dùng').click();
  await button(page, 'Bắt đầu tình huống').click();
  await expect(inTalk(page)).toBeVisible();
});

test('a learner opens a talk from the road, which marks its lesson as begun', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad({ isSignedIn: true, lessons: [101, 102, 103, 104] });
  await button(page, 'Học tiếp').click();
  await start(page).dblclick();
  await expect(inTalk(page)).toBeVisible();
  const marked = await server.received('/communicate/update_current_learn_lesson');
  expect(marked.at(-1)?.body).toMatchObject({ lesson_id: 105 });
});

test('a learner signs up once for a situation that is still to come', async ({
  page,
  server,
  signIn,
}) => {
  await changeEmma(page, { popup: 'JOIN' });
  await signIn();
  await page.goto('/');
  await openTab(page);
  await openEmma(page);
  await start(page).click();
  await button(page, 'Đăng ký ngay').dblclick();
  await start(page).click();
  await expect(page.getByText(/bạn chờ đón nha/)).toBeVisible();
  await button(page, 'Đã hiểu').click();
  expect(await server.received('/ai_conversation/join_program')).toHaveLength(1);

  await button(page, 'Quay lại').click();
  await expect(page.getByRole('tab', { name: 'Quibo', selected: true })).toBeVisible();
  expect(await server.received('POST /ai_conversation')).toEqual([]);
});

test('a guest with reduced motion sees the whole outline, and is asked to sign in', async ({
  page,
  server,
}) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  await openTab(page);
  await server.answer('topics/105', { delay: 1500, times: 1 });
  await openEmma(page);
  await expect(start(page)).toBeDisabled();
  await expect(page.getByText('Thân thiện')).toBeInViewport();
  await start(page).click();
  await expect(page.getByText('Bạn chưa đăng nhập')).toBeVisible();
});

test('a learner can go back if a situation doesn’t load', async ({ page, server, signIn }) => {
  await signIn();
  await page.goto('/');
  await openTab(page);
  await server.answer('topics/105', { isDropped: true });
  await openEmma(page);
  await expect(page.getByText('Không có dữ liệu')).toBeVisible();
  await button(page, 'Quay lại').last().click();
  await expect(page.getByRole('tab', { name: 'Quibo', selected: true })).toBeVisible();
});

test("in a study lesson, a talk's outline ignores the browser's Back, but its own back button leads home", async ({
  page,
  study,
}) => {
  const tutor = step('GPT_PRODUCE', {
    id: 105,
    title: EMMA,
    loading_screen: { image: 'card.png', title: 'Emma đang đợi bạn' },
  });
  await study.open([plainStep, tutor, plainStep], { isSignedIn: true });
  await nextQuestion(page).click();
  await expect(page.getByText('Emma đang đợi bạn')).toBeVisible();
  await expect(start(page)).toBeInViewport();

  await page.goBack();
  await expect(start(page)).toBeInViewport();
  await button(page, 'Quay lại').last().click();
  await expect(learnTab(page)).toBeVisible();
});
