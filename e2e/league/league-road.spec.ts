import { button, expect, test } from '../test';

test('a learner shares that they have gone up a league, looks at the table and a rival, and returns', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn({ username: 'Minh An' });
  const result = { change: 1, place: 3, told: 0 } as const;
  await server.standAt({ token, season: { league: 2, topPlaces: 2, result } });
  await page.goto('/');
  const profile = page.getByRole('tab', { name: 'Profile' });
  await profile.click();
  const more = button(page, 'Xem thêm');
  await more.click();

  await expect(
    page.getByRole('heading', { name: 'Chúc mừng bạn lên Giải đấu bạc!' }),
  ).toBeVisible();
  await button(page, 'Chia sẻ').click();
  const download = page.waitForEvent('download');
  await button(page, 'Chia sẻ').last().click();
  expect((await download).suggestedFilename()).toMatch(/\.png$/);
  await button(page, 'Tiếp tục').click();

  const rules = page.getByText('Học để kiếm điểm');
  await expect(rules).toBeVisible();
  await page.goBack();
  await button(page, /Thảo Nguyên/).click();
  await expect(page.getByText('tổng điểm KN')).toBeVisible();
  await button(page, 'Đóng').click();
  await button(page, 'Quay lại').click();
  await expect(profile).toHaveAttribute('aria-selected', 'true');

  // The new league has been announced and the rules have been shown, so the table now opens at once.
  await more.click();
  await expect(page.getByText('Nhóm thăng hạng')).toBeVisible();
  await expect(rules).toBeHidden();
});
