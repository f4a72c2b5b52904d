import type { Locator, Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, SAVE, step, test } from '../study';
import { button, joinReturnFlow, learnTab } from '../test';

const record = { is_onboard_lesson: true };
const LIKE = '/communicate/rate_onboard_flow';

async function drag(page: Page, knob: Locator, by: number) {
  const { x, y, width, height } = (await knob.boundingBox())!;
  const start = { x: x + width / 2, y: y + height / 2 };
  await page.mouse.move(start.x, start.y);
  await page.mouse.down();
  await page.mouse.move(start.x + by / 2, start.y, { steps: 5 });
  await page.mouse.move(start.x + by, start.y, { steps: 5 });
  await page.mouse.up();
}

test('the learner answers on a dial, and the answer is saved once they have read the reply to it', async ({
  page,
  study,
}) => {
  const levels = ['Chưa', 'Hơi ngại', 'Tạm được', 'Khá', 'Rất tự tin'].map((description) => ({
    description,
    response: {
      title: `Bạn chọn: ${description}`,
      animation_default: description === 'Hơi ngại' && 'TRUE',
    },
  }));
  const question_description = 'Bạn nói tiếng Anh có tự tin không?';
  await study.open(
    [step('ONBOARD_LESSON_ASSESSMENT', { question_description, levels }), plainStep],
    { record },
  );
  const dial = page.getByRole('slider', { name: question_description });
  await expect(dial).toHaveAttribute('aria-valuetext', 'Hơi ngại');

  // Drags the knob a little further than two stops.
  await drag(page, dial, 175);
  await expect(dial).toHaveAttribute('aria-valuetext', 'Khá');
  await dial.press('ArrowRight');
  await expect(page.getByText('Rất tự tin')).toBeVisible();
  await dial.press('ArrowLeft');
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Bạn chọn: Khá')).toBeVisible();
  expect(await study.saves()).toEqual([]);

  await button(page, 'Vào thôi nào!').dblclick();
  await nextQuestion(page).click({ trial: true });
  expect(await study.saves()).toMatchObject([{ lesson_detail_id: 1, data: { level: 'Khá' } }]);
});

test('the learner chooses their level, and Quibo replies', async ({ page, study }) => {
  const answers = [
    { answer: 'Chưa biết gì', description: 'Mình cùng bắt đầu nhé!', level: 'khong_biet_gi' },
    { answer: 'Biết một chút', description: 'Một chút là tốt rồi!', level: 'biet_mot_chut' },
  ];
  await study.open(
    [
      step('LEVEL_ASSESSMENT', { question_description: 'Bạn biết tới đâu?', answers }),
      step('LEVEL_ASSESSMENT'),
      plainStep,
    ],
    { record },
  );
  await expect(page.getByText('Bạn biết tới đâu?')).toBeVisible();
  await expect(button(page, 'Tiếp tục')).toHaveCount(0);
  await page.getByRole('radio', { name: 'Chưa biết gì' }).click();
  await expect(page.getByText('Mình cùng bắt đầu nhé!')).toBeVisible();
  await page.getByRole('radio', { name: 'Biết một chút' }).click();
  await expect(page.getByText('Một chút là tốt rồi!')).toBeVisible();
  await button(page, 'Tiếp tục').click();

  // The second question has no answers to choose from.
  await expect(page.getByText('Một chút là tốt rồi!')).toHaveCount(0);
  await button(page, 'Tiếp tục').click();
  await nextQuestion(page).click({ trial: true });
  expect(await study.saves()).toMatchObject([
    { lesson_detail_id: 1, data: { level: 'biet_mot_chut' } },
    { lesson_detail_id: 2, data: {} },
  ]);
});

const summary = step('ONBOARD_SUMMARY', {
  title: 'Kết quả đầu tiên',
  elements: [
    { type: 'PRONOUNCE', title: 'Phát âm', result: '82%', change_value: 5, change_type: 'UP' },
  ],
  is_show_rate_app: true,
});

test('the learner sees their first results, rates the app, and gets home', async ({
  page,
  server,
  study,
}) => {
  await server.answerWith(LIKE, {});
  await study.open([summary], { record });
  await expect(page.getByText('+5')).toBeVisible();
  await button(page, 'Thích').click();
  await expect.poll(() => server.received(LIKE)).toHaveLength(1);
  expect((await server.received(LIKE))[0]?.body).toMatchObject({ is_like_onboard_flow: true });

  await button(page, 'Tiếp tục').dblclick();
  await expect(learnTab(page)).toBeVisible();
  await expect(button(page, 'Bắt đầu học')).toBeVisible();
  expect(await study.saves()).toMatchObject([
    { lesson_id: 101, lesson_turn_play: 7, lesson_detail_id: 1, consecutive_correct_answers: 0 },
  ]);
});

test("if the learner's day is summed up after the lesson, the results are saved first, and then the lesson continues", async ({
  page,
  server,
  study,
}) => {
  await joinReturnFlow(page);
  await server.answerWith(LIKE, {});
  await study.open([summary, plainStep], { record });
  await button(page, 'Học thêm').click();
  await expect.poll(() => server.received(LIKE)).toHaveLength(1);
  expect((await server.received(LIKE))[0]?.body).toMatchObject({ is_like_onboard_flow: false });

  await server.answer(SAVE, { httpStatus: 500, body: { status: 500 }, times: 2 });
  await button(page, 'Tiếp tục').click();
  await expect(page.getByText('Chưa lưu được tiến trình học của bạn')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await nextQuestion(page).click({ trial: true });
  await expect(page.getByText('Kết quả đầu tiên')).toHaveCount(0);
  expect(await study.saves()).toHaveLength(3);
});

test('the learner is asked about the app during a video, and continues the lesson after a survey', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  await server.answerWith(LIKE, {});
  const flexible_onboard_popup_survey = { url_survey: `${baseURL}/survey` };
  const video_url = `${baseURL}/media/weekend.mp4`;
  const data = { video_url, popup_timestamp: 1000, flexible_onboard_popup_survey };
  await study.open([step('MKT_VIDEO', data), plainStep], { record });
  await button(page, 'Thích').click();
  await expect(button(page, 'Phát video')).toBeVisible();

  const slider = page.getByRole('slider');
  // Waits until the closing window no longer covers the slider.
  await slider.click({ trial: true });
  const { width } = (await slider.boundingBox())!;
  await drag(page, slider, width * 0.45);
  await button(page, 'Đóng video').click();
  await button(page, 'Làm ngay').click();
  await button(page, 'Thoát khảo sát').click();
  await nextQuestion(page).click({ trial: true });
  expect(await study.saves()).toHaveLength(1);
  expect((await server.received('/communicate/save_popup')).at(-1)?.body).toMatchObject({
    popup_type: 'ONBOARD_FLEXIBLE_OPTIMIZATION_SURVEY',
  });
});

test('the learner gets home if a video is missing, and no survey with an unsafe address opens', async ({
  page,
  study,
  baseURL,
}) => {
  const data = {
    video_url: `${baseURL}/media/no-such-film.mp4`,
    flexible_onboard_popup_survey: { url_survey: 'javascript:alert(1)' },
  };
  await study.open([step('MKT_VIDEO', data)], { record });
  await button(page, 'Đóng video').click();
  await expect(learnTab(page)).toBeVisible();
  expect(await study.saves()).toHaveLength(1);
});
