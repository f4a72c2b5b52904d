import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

test('the learner walks from person to person, and orders bread aloud', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Khu phố nhỏ').click();

  const goOn = button(page, 'Nhấn để tiếp tục');
  await button(page, 'Grandmother có việc cho bạn').click();
  await expect(page.getByText('Good morning, dear! My tea is ready.')).toBeVisible();
  await goOn.click();
  await button(page, 'Sure! I can help you.').click();
  await goOn.click();
  await goOn.click();
  await expect(button(page, 'Grandmother có việc cho bạn')).toBeHidden();

  await button(page, 'Anna có việc cho bạn').click();
  await goOn.click();
  await goOn.click();
  await expect(page.getByText('I would like some bread, please.')).toBeVisible();
  await server.answerCheck({ total_score: 0.856 });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
  await expect(page.getByText('Wow! Even my bread understands you.')).toBeVisible();
  await goOn.click();
  await goOn.click();
  await expect(button(page, 'Grandmother có việc cho bạn')).toBeVisible();

  await button(page, 'Thoát').click();
  await expect(button(page, 'Khu phố nhỏ')).toBeVisible();
});
