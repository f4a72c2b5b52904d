import { levels } from '../../server/course/levels';
import { button, expect, learnTab, test } from '../test';
import { answerQuestion, beginTest, goOn } from './whole-stage-test';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

test('the last two stages end with their tests, and the road with its certificate', async ({
  page,
  server,
  signIn,
}) => {
  test.setTimeout(240_000);
  const { token } = await signIn();
  const ends = { 1203: 0, 1204: 0, 1703: 0, 1704: 0 };
  await server.standAt({ token, road: 'TU_VUNG', level: 18, missions: ends });
  await page.goto('/');

  for (const { stage, hasVideo, next } of [
    { stage: 2, hasVideo: false, next: /^LEVEL 17/ },
    { stage: 3, hasVideo: true, next: /^LEVEL 18/ },
  ]) {
    const learned = levels.filter(({ stageId }) => stageId <= stage);
    const words = learned.flatMap((level) => level.words ?? []);
    const questions = await beginTest(page);
    for (const question of questions) {
      await answerQuestion(page, server, question);
      await goOn(page).click();
    }
    await expect(button(page, 'Xem chi tiết')).toBeVisible({ timeout: 30_000 });
    await button(page, 'Hoàn thành').click();
    await expect(learnTab(page)).toBeVisible();

    await button(page, 'Tiếp tục').click();
    await expect(page.getByText(`CHẶNG ${stage}`, { exact: true }).first()).toBeVisible();
    await expect(page.getByText(`${words.length} TỪ`)).toBeVisible();
    await page.getByText('Thật tuyệt vời!').scrollIntoViewIfNeeded();
    await button(page, 'Tiếp tục').click();
    await page.getByRole('radio', { name: '5 sao' }).click();
    await button(page, 'Tiếp Tục').click();
    if (hasVideo) await button(page, 'Đóng').click();
    await button(page, 'Bắt đầu').click();
    await expect(page.getByRole('tab', { name: next, selected: true })).toBeVisible();
  }

  await button(page, 'Xem chi tiết').click();
  await expect(page.getByRole('heading', { name: 'Congratulations!' })).toBeVisible();
  await expect(page.getByText('Kể lại chuyến đi', { exact: false })).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await expect(learnTab(page)).toBeVisible();
});
