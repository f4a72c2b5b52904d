import { soundCourse } from '../../server/features/sounds/sound-lessons/course';
import { button, expect, learnTab, test } from '../test';
import { passLeague } from '../whole-lessons';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

test('a sound mission is done after its last question, earns points and opens the next level', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  const missions = { 701: 5, 702: 5, 703: 1, 704: 1, 706: 1, 705: 0 };
  await server.standAt({ token, road: 'TU_VUNG', level: 7, missions });
  await page.goto('/');
  await expect(page.getByText('Luyện phát âm', { exact: true })).toBeVisible();
  await button(page, 'Tiếp tục').click();

  const { pairs, practice } = soundCourse.find(({ sound }) => sound === 'iː')!;
  for (const [index, word] of practice.entries()) {
    // The learner hears the first word of the first pair, then the second word of the second pair.
    const answer = pairs[index]![index]!;
    await button(page, answer).click();
    await expect(page.getByText(word, { exact: true })).toBeVisible();
    const phones = [{ phone_ipa: 'iː', score: 0.9 }];
    const letters = [{ letter: word, score: 0.9, phones }];
    await server.answerCheck({
      success: true,
      total_score: 0.1,
      result: [{ score: 0.1, letters }],
    });
    await button(page, 'Ghi âm').click();
    await button(page, index ? 'Hoàn thành' : 'Tiếp tục').click({ timeout: 20_000 });
  }

  await expect(page.getByText('Tuyệt vời!')).toBeVisible();
  await button(page, 'Hoàn thành').click();
  await passLeague(page);
  await expect(learnTab(page)).toBeVisible();
  // The mission was the last one of level 7.
  await expect(page.getByText('LEVEL 8')).toBeVisible();
});
