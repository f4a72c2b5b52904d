import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button, learnTab } from '../test';

const record = { is_onboard_lesson: true };
const prompt = (page: Page) => button(page, 'Nhấn để tiếp tục');

test('a lesson presents its topic and the road, and takes a break, even if clips fail to load', async ({
  page,
  study,
}) => {
  await page.route(/active_full/, (route) => route.abort());
  const clip = { name: 'gioithieu_full' };
  await study.open(
    [
      step('TOPIC_INTRO', {
        topic_name: 'Gặp gỡ bạn mới',
        groups: [{ title: 'Phần 1', name: 'Chào hỏi' }],
        sentence: 'Bạn sẵn sàng chưa?',
      }),
      step('ROADMAP_INTRO', {
        animations: [
          { ...clip, text: 'Đây là lộ trình' },
          { ...clip, text: 'đi từng bước' },
        ],
      }),
      step('ROADMAP_OUTLINE', { title: 'Chặng đầu', description: 'Học <b>20 cụm từ</b>' }),
      step('CHUNKING_BREAK', { description: 'Nghỉ một chút nhé', tip_title: 'Mẹo nhỏ' }),
      plainStep,
    ],
    { record },
  );

  await expect(page.getByText('Bạn sẵn sàng chưa?')).toBeVisible();
  await expect(page.getByText('Chào hỏi')).toBeVisible();
  await button(page, 'Bắt đầu').dblclick();

  // The road is presented in three parts. The first two show the same clip. The third isn't in the reply,
  // and its default clip fails to load.
  for (const text of ['Đây là lộ trình', 'đi từng bước']) {
    await expect(prompt(page)).toBeVisible();
    await expect(page.getByText(text, { exact: true })).toBeVisible();
    await prompt(page).click();
    await expect(page.getByText(text, { exact: true })).toBeHidden();
  }
  await prompt(page).click();

  await expect(page.getByRole('heading', { name: 'Chặng đầu' })).toBeVisible();
  await button(page, 'Bắt đầu').click();

  await expect(page.getByText('Mẹo nhỏ')).toBeVisible();
  await button(page, 'Tiếp tục').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  expect((await study.saves()).map(({ lesson_detail_id }) => lesson_detail_id)).toEqual([
    1, 2, 3, 4,
  ]);
});

test('the learner replays an achievement, sees two breaks, and gets to a talk through a loading screen', async ({
  page,
  study,
  baseURL,
}) => {
  const audio = `${baseURL}/media/congratulation.mp3`;
  await study.open(
    [
      step('ROADMAP_ACHIEVEMENT', {
        animations: [
          { title: '10 câu đầu tiên', title_audio: audio, audio },
          { title: 'Không nghe được', title_audio: `${baseURL}/media/no-such-sound.mp3` },
        ],
      }),
      step('ROADMAP_ACHIEVEMENT'),
      step('ANIMATION_BREAK', { title: 'Chị Lan', description: 'Chị <b>tự tin</b> nói' }),
      step('ANIMATION_MOTIVATE'),
      step('GPT_PRODUCE', { loading_screen: { image: '/no-picture.png', title: 'Sắp đến giờ' } }),
    ],
    { record },
  );

  await expect(page.getByText('10 câu đầu tiên')).toBeVisible();
  await expect(prompt(page)).toBeHidden();
  await button(page, 'Nghe lại').click();
  await prompt(page).click();
  await expect(page.getByText('Không nghe được')).toBeVisible();
  await prompt(page).click();
  // The second achievement has no entries, but the learner can still continue.
  await expect(page.getByText('Không nghe được')).toBeHidden();
  await prompt(page).click();

  await expect(page.getByText('Chị tự tin nói')).toBeVisible();
  await button(page, 'Tiếp tục').dblclick();
  await expect(page.getByText('Mở miệng nói thành tiếng')).toBeVisible();
  await button(page, 'Tiếp tục').dblclick();

  await expect(page.getByText('Sắp đến giờ')).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Học tiếp')).toBeVisible();
  await page.waitForTimeout(1000);
  await button(page, 'Học tiếp').click();
  await expect(page.getByText('Sắp đến giờ')).toBeVisible();
  await expect(page.getByText('Sắp đến giờ')).toBeHidden();
  await expect(button(page, 'Bắt đầu')).toBeVisible();
  expect((await study.saves()).map(({ lesson_detail_id }) => lesson_detail_id)).toEqual([
    1, 2, 3, 4,
  ]);
});

test('the learner can leave lesson screens that a campaign has opened without content', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  for (const [route, control, presses] of [
    ['START_ONBOARD_SCREEN', 'Bắt đầu', 1],
    ['INTRODUCE_SCREEN', 'Nhấn để tiếp tục', 3],
    ['CHANGE_POST_SCREEN', 'Bắt đầu', 1],
  ] as const) {
    const campaign = {
      id: 8,
      type: 'ROUTE',
      is_open: true,
      title: 'Mới',
      router_button_tab: route,
    };
    await server.answerWith('/campaign/1', campaign);
    await page.goto('/');
    await button(page, 'Xem ngay').click();
    await expect(learnTab(page)).toBeHidden();
    for (let press = 0; press < presses; press += 1) await button(page, control).click();
    await expect(learnTab(page)).toBeVisible();
  }
});
