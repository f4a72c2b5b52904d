import type { Page } from '@playwright/test';

import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

/** Accepts the invitation, and fills in the local server's form. */
async function answerSurvey(page: Page) {
  await button(page, 'Làm ngay').click();
  const form = page.frameLocator('iframe');
  await form.getByText('Vừa sức').click();
  await form.getByRole('button').click();
  await expect(page.getByText('sẽ tự động học tiếp sau')).toBeVisible();
}

test('the survey after a lesson leads back to its summary', async ({
  page,
  server,
  study,
  baseURL,
}) => {
  const survey_screen = { survey_url: `${baseURL}/survey`, description: 'Chỉ mất một phút thôi.' };
  await server.answerWith('/communicate/lesson_learn_summary', { username: 'Lan', survey_screen });
  await study.open([plainStep]);
  await nextQuestion(page).click();
  await expect(page.getByText('Chỉ mất một phút thôi.')).toBeVisible();
  await answerSurvey(page);
  await button(page, 'Tiếp tục').dblclick();
  await expect(page.getByText('Chúc mừng Lan')).toBeVisible();
});

test('a film offers its survey once, and then the lesson continues', async ({
  page,
  study,
  baseURL,
}) => {
  const flexible_onboard_popup_survey = { url_survey: `${baseURL}/survey` };
  await study.open([step('MKT_VIDEO', { flexible_onboard_popup_survey }), plainStep]);
  await button(page, 'Đóng video').click();
  await answerSurvey(page);
  await expect(page.locator('iframe')).toHaveCount(0);
  await button(page, 'Đóng video').click();
  await expect(nextQuestion(page)).toBeVisible();
});
