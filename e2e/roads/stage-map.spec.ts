import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

test('the title of a stage opens the map, where another stage is picked', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await server.standAt({ road: 'TU_VUNG', level: 9 });
  await button(page, 'Bắt đầu ngay').click();
  await button(page, 'Một ngày của bạn').click();
  await expect(button(page, 'Chặng 2: Một ngày của bạn')).toHaveAttribute('aria-pressed', 'true');
  await expect(button(page, 'Chặng 3: Ra phố và đi xa')).toBeDisabled();

  await button(page, 'Chặng 1: Gần gũi quanh ta').click();
  await expect(button(page, 'Gần gũi quanh ta')).toBeVisible();
  await expect(page.getByRole('tab', { name: /^LEVEL 1\b/ })).toBeVisible();

  await button(page, 'Gần gũi quanh ta').click();
  await button(page, 'Bắt đầu').last().click();
  await expect(button(page, 'Một ngày của bạn')).toBeVisible();
});
