/*
 * Leaves lessons at several points of a self-made plan and records in pictures and log lines where
 * the learner ends up. Lessons that just have to be finished are cut down to one plain step by a
 * changed reply, which is removed before a lesson that should load in full. The same leaving
 * routine is used at each stop, and it copes with screens that ask for confirmation and screens
 * that don't.
 */
import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, test } from '../study';
import { button, learnTab } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });
test.describe.configure({ timeout: 120_000 });

const SLOW = { timeout: 20_000 };
const shot = async (page: Page, name: string) =>
  page.screenshot({ path: `/tmp/s2x/${test.info().title.slice(0, 12)}-${Date.now()}-${name}.png` });

async function shorten(page: Page) {
  await page.route(/lesson_detail_data/, async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    // The one remaining step keeps the id of the last step, so finishing it is reported under that
    // id. The change stays active until the test calls unroute with the same pattern.
    const { lesson_detail_id } = json.data.lesson_details.at(-1);
    json.data.lesson_details = [{ ...plainStep, lesson_detail_id }];
    await route.fulfill({ response, json });
  });
}

async function leave(page: Page) {
  await page.waitForTimeout(1500);
  await shot(page, 'in');
  const close = page.getByRole('button', { name: /^(Đóng|Dừng học|Thoát|Quay lại)/ });
  await close.first().click(SLOW);
  await page.waitForTimeout(800);
  await shot(page, 'asked');
  // Some labels, such as "Dừng học", match both this pattern and the one for closing. The last
  // match is taken here because a question opened over the lesson may repeat the label. When no
  // question comes, the failed click is ignored after 4 seconds.
  await page.getByRole('button', { name: /^(Tạm dừng|Dừng học|Thoát|Nghỉ|Kết thúc)/ }).last().click({ timeout: 4000 }).catch(() => {});
  await page.waitForTimeout(1500);
  await shot(page, 'left');
  // The question about difficulty is optional too, and the log notes when it wasn't asked.
  await page.getByText('Hơi khó với mình').click({ timeout: 3000 }).catch(() => console.log(test.info().title, 'no question'));
  await page.waitForTimeout(2500);
  await shot(page, 'back');
  console.log(test.info().title, (await page.locator('body').innerText()).slice(0, 80).replaceAll('\n', ' | '));
}

// Each skill in the list gets a test of its own, with the skill in its title and as the third
// choice when the plan is made.
for (const skill of ['Phản xạ']) {
  test(`second ${skill}`, async ({ page, server, signIn }) => {
    const { token } = await signIn();
    await server.standAt({ token, road: 'GIAO_TIEP', topic: 3, plans: 'B' });
    await page.goto('/');
    await button(page, 'Tự tạo bài học của mình').click();
    for (const choice of ['Nhanh và gọn', 'Nói vừa phải', skill, 'Ăn uống']) await button(page, choice).click(SLOW);
    await shorten(page);
    await button(page, 'Bắt đầu học').click(SLOW);
    await nextQuestion(page).click(SLOW);
    await button(page, 'Hơi khó nhằn').click(SLOW);
    await page.unroute(/lesson_detail_data/);
    await button(page, 'Học tiếp').click(SLOW);
    await button(page, 'Bắt đầu').click(SLOW); await leave(page);
    await button(page, 'Học tiếp').click(SLOW);
    // This time the lesson is left with the browser's own Back, not with a button on the page.
    await page.waitForTimeout(1500); await page.goBack(); await page.waitForTimeout(1500); await shot(page, 'guided-back');
    if (skill === 'Phản xạ') {
      // The second lesson is now finished in its short form, to reach the stage where one lesson
      // is left and leave from there.
      await shorten(page);
      await button(page, 'Học tiếp').click(SLOW);
      await button(page, 'Bắt đầu').click(SLOW);
      await page.unroute(/lesson_detail_data/);
      await expect(page.getByText('Còn 1 món nữa thôi!')).toBeVisible(SLOW);
      await button(page, 'Học tiếp').click(SLOW);
      await leave(page);
      await button(page, 'Học tiếp').click(SLOW);
      await button(page, 'Bắt đầu').click(SLOW);
      await page.waitForTimeout(3000);
      await leave(page);
    }
  });
}
void learnTab;
