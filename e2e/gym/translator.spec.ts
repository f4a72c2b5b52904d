import { expect, test } from '../study';
import { button } from '../test';

const TRANSLATE = '/translate/vi_en';

test.use({ permissions: ['microphone', 'clipboard-read', 'clipboard-write'] });

test.beforeEach(async ({ page, study }) => {
  await study.openRoad();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Dịch Việt - Anh').click();
  await expect(button(page, 'Phong cách: Tự nhiên')).toBeVisible();
});

test('a typed sentence is translated in the chosen style', async ({ page, server }) => {
  const field = page.getByLabel('Tiếng Việt');
  await field.fill('Cảm ơn bạn.');
  await button(page, 'Dịch').tap();
  await expect(page.getByText('Thank you.')).toBeVisible();
  await expect(field).not.toBeFocused();

  await button(page, 'Phong cách: Tự nhiên').click();
  await page.getByRole('radio', { name: 'Trang trọng' }).click();
  await expect(page.getByText('Thank you very much.')).toBeVisible();
  const [, latest] = (await server.received(TRANSLATE)).filter(({ method }) => method === 'POST');
  expect(latest!.body).toMatchObject({
    text: 'Cảm ơn bạn.',
    categories: [
      { type: 'LEVEL', option: 'Cơ bản' },
      { type: 'STYLE', option: 'Trang trọng' },
      { type: 'CONTEXT', option: 'Giao tiếp' },
    ],
  });

  const sound = page.waitForResponse(/\.mp3/);
  await button(page, 'Nghe').click();
  await sound;
  await button(page, 'Sao chép').click();
  await expect(page.getByText('Đã copy!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('Thank you very much.');
});

test('a spoken sentence is translated only when the learner asks for it', async ({ page }) => {
  const field = page.getByLabel('Tiếng Việt');
  await button(page, 'Ghi âm').click();
  await expect(field).toHaveAttribute('placeholder', 'Tôi đang nghe...');
  await page.waitForTimeout(1000);
  await button(page, 'Dừng ghi âm').click();
  await expect(field).toBeFocused();
  await expect(field).not.toHaveValue('');
  await expect(button(page, 'Sao chép')).toBeHidden();

  await field.press('Enter');
  await expect(button(page, 'Sao chép')).toBeEnabled();
});

test('speech that is recognised while the report sheet is open can be translated afterwards', async ({
  page,
  server,
}) => {
  const words = { audio_url: '/take.wav', audio_script: 'Vâng.' };
  await server.answer('/asr_vi', { body: { status: 200, data: words }, delay: 1500 });
  await button(page, 'Ghi âm').click();
  await page.waitForTimeout(1000);
  await button(page, 'Dừng ghi âm').click();
  const heard = page.waitForResponse(/asr_vi/);
  await button(page, 'Báo lỗi').click();
  const sheet = page.getByText(/^Bạn đang gặp lỗi/);
  await expect(sheet).toBeInViewport();
  await heard;
  await page.goBack();
  await expect(sheet).toBeHidden();
  await expect(page.getByLabel('Tiếng Việt')).toHaveValue('Vâng.');
  await button(page, 'Dịch').click();
  await expect(button(page, 'Sao chép')).toBeEnabled();
});

test('failures are shown, and late replies are ignored', async ({ page, server }) => {
  const field = page.getByLabel('Tiếng Việt');
  const alert = page.getByRole('alert');
  await server.answer('/asr_vi', { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Ghi âm').click();
  await page.waitForTimeout(1000);
  await button(page, 'Dừng ghi âm').click();
  await expect(alert).toBeVisible();
  await expect(field).toHaveAttribute('placeholder', 'Nhập câu bạn muốn dịch');
  await expect(alert).toBeHidden();

  await server.answer(TRANSLATE, { httpStatus: 500, body: {}, times: 1 });
  await field.fill('Vâng.');
  await button(page, 'Dịch').click();
  await expect(alert).toBeVisible();
  await expect(button(page, 'Sao chép')).toBeHidden();

  await server.answer(TRANSLATE, {
    body: { status: 200, data: { text: 'Too late', sentence_id: 1 } },
    delay: 1000,
    times: 1,
  });
  await field.focus();
  const late = page.waitForResponse((reply) => reply.url().includes(TRANSLATE));
  await button(page, 'Dịch').click();
  await expect(page.getByText('Đang dịch ...')).toBeVisible();
  await field.fill('Cảm ơn bạn.');
  await field.blur();
  await late;
  await expect(button(page, 'Dịch')).toBeHidden();
  await page.waitForTimeout(300);
  await expect(page.getByText('TIẾNG ANH')).toBeHidden();
});
