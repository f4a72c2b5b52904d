import type { Page } from '@playwright/test';

import type { StepRecord } from '../../src/features/study/study-lessons/records';
import { expect, LESSON, nextQuestion, plainStep, test } from '../study';
import { button } from '../test';
import { playLesson, talkWithTutor } from '../whole-study';

test.use({ permissions: ['microphone'] });
test.describe.configure({ timeout: 180_000 });

/** Talks and films take longer, even on the fast clock. */
const SLOW = { timeout: 30_000 };

/** Opens a lesson, shortened to its last step. The fields of `step` replace that step's own. */
async function openLastStep(page: Page, opener: string, step: Partial<StepRecord> = {}) {
  const isLesson = (url: URL) => url.pathname.endsWith(LESSON);
  await page.route(
    isLesson,
    async (route) => {
      const response = await route.fetch();
      const json = await response.json();
      json.data.lesson_details = [{ ...json.data.lesson_details.at(-1), ...step }];
      await route.fulfill({ response, json });
    },
    { times: 1 },
  );
  await button(page, opener).click();
}

async function endLesson(page: Page, opener: string) {
  await openLastStep(page, opener, plainStep);
  await nextQuestion(page).click();
}

async function makePlan(page: Page) {
  await button(page, 'Tự tạo bài học của mình').click();
  for (const choice of ['Nhanh và gọn', 'Nói thật nhiều', 'Trò chuyện', 'Ăn uống']) {
    await button(page, choice).click();
  }
}

async function talk(page: Page, opener = 'Bắt đầu') {
  await button(page, opener).click(SLOW);
  await talkWithTutor(page);
  await button(page, 'Xem kết quả').click(SLOW);
}

test.beforeEach(async ({ page, server, signIn }) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, plans: 'B' });
  await page.goto('/');
});

test('a plan continues after each lesson, and is replaced by a new one after the last', async ({
  page,
  server,
}) => {
  await makePlan(page);
  await endLesson(page, 'Bắt đầu học');
  await button(page, 'Ngon! Cho mình món tiếp theo').click();
  await expect(page.getByText('Còn 2 món nữa thôi!')).toBeVisible();

  await playLesson(page, server, button(page, 'Học tiếp'));
  // The lesson ended with a filmed talk. This button is on the talk's summary.
  await button(page, 'Học tiếp').click(SLOW);
  await button(page, 'Hơi khó với mình').click();
  await expect(page.getByText('Còn 1 món nữa thôi!')).toBeVisible();

  await button(page, 'Học tiếp').click();
  await button(page, 'Mẫu câu nên dùng').click(SLOW);
  await talk(page, 'Bắt đầu tình huống');
  await expect(page.getByText('Bạn đã học hết thực đơn rồi!')).toBeVisible();
  await button(page, 'Học tiếp theo nguyên liệu cũ').click();
  await expect(page.getByText('Thực đơn của bạn đây!')).toBeVisible();
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('a plan continues after a lesson that failed to load, and after skipped talks', async ({
    page,
    server,
  }) => {
    await makePlan(page);
    // The app tries twice to load a lesson before it gives up.
    await server.answer(LESSON, { times: 2, httpStatus: 503, body: {} });
    await button(page, 'Bắt đầu học').click();
    await expect.poll(async () => (await server.received(LESSON)).length).toBe(2);
    await endLesson(page, 'Bắt đầu học');
    await button(page, 'Ngon! Cho mình món tiếp theo').click();

    await openLastStep(page, 'Học tiếp');
    await button(page, 'Ghi âm').click(SLOW);
    await button(page, 'Không').click();
    await button(page, 'Bỏ qua').dblclick();
    await expect(page.getByText('Còn 1 món nữa thôi!')).toBeVisible();

    await button(page, 'Học tiếp').click();
    await button(page, 'Mẫu câu nên dùng').click(SLOW);
    await button(page, 'Bắt đầu tình huống').click(SLOW);
    await button(page, 'Bỏ qua').dblclick(SLOW);
    await button(page, 'Hơi khó với mình').click();
    await expect(page.getByText('Bạn đã học hết thực đơn rồi!')).toBeVisible();
  });
});

test('after a restart, the learner picks a plan by their energy, and finishes it with a talk', async ({
  page,
}) => {
  await button(page, 'Đi loanh quanh xem có gì').click();
  await page.reload();
  await page.locator('img[src*="campaign-energy"]').click();
  // Waits for the choice of plans, because the road also has a button "Bắt đầu học".
  await expect(page.getByText(/còn bao nhiêu năng lượng/)).toBeVisible();
  await button(page, 'Bắt đầu học').click();
  await endLesson(page, 'Học cơ bản');

  await button(page, 'Tiếp tục học').click();
  await talk(page);
  await button(page, 'Tiếp tục').click(SLOW);
  await expect(page.getByText('Xong hết rồi, vừa đẹp một ngày!')).toBeVisible();
  await button(page, 'Tiếp tục học').click();
  await expect(button(page, 'Bắt đầu học')).toBeVisible();
});
