import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'] });

test('the learner saves one sentence of what the tutor says, and can hear just that sentence', async ({
  page,
  signIn,
}) => {
  const { token } = await signIn();
  await page.request.post('/kivo/api/v1/personal_vocab_bucket/create_bucket', {
    headers: { Authorization: token },
    data: { bucket_name: 'Ở quán cà phê' },
  });
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, /Gọi đồ uống với Nora/).click();
  await button(page, 'Bắt đầu').click();
  await button(page, 'Lưu câu').click();

  const sentence = 'What can I get for you?';
  await page.getByRole('checkbox', { name: sentence }).click();
  await button(page, 'Tiếp tục').click();
  await page.getByRole('checkbox', { name: /Ở quán cà phê/ }).click();
  await button(page, 'Xong').click();
  await expect(page.getByText('Thêm thành công')).toBeVisible();

  await page.goto('/');
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /Bộ bài học của tôi/).click();
  await button(page, /Ở quán cà phê/).click();
  const voice = page.waitForResponse((response) => response.url().endsWith('.wav'));
  await button(page, `Nghe ${sentence}`).click();
  expect((await voice).ok()).toBe(true);
});
