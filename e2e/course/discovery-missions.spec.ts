/*
 * Plays a discovery mission and collects its points, with double clicks on both the start and the
 * collect button.
 */
import { expect, keepLastStep, nextQuestion, test } from '../study';
import { button } from '../test';

test('the learner plays a mission and collects its points once', async ({
  page,
  server,
  study,
}) => {
  await keepLastStep(page);
  await study.openRoad();
  await button(page, 'Nhiệm vụ khám phá').click();
  await expect(page.getByText('0/100')).toBeVisible();
  await button(page, 'Làm: Kể ba điều về mình').dblclick();
  await nextQuestion(page).click();

  await button(page, 'Quay lại').click();
  await button(page, 'Nhiệm vụ khám phá').click();
  await button(page, 'Nhận: Kể ba điều về mình').dblclick();
  await expect(page.getByText('20/100')).toBeVisible();
  await expect(page.getByLabel('Đã hoàn thành')).toBeVisible();
  // A score of 20 on the screen doesn't rule out a second request, so the requests themselves are
  // counted.
  expect(await server.received('/discovery_mission/receive_score')).toHaveLength(1);
});
