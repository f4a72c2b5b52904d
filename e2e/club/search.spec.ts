import { button } from '../test';
import { enterClub, expect, PARTNER, seek, test, watchLines } from './club';

const matching = (said: string[]) => said.filter((each) => each.includes('matching'));

test('two who want the same game stand in one room', async ({ page, partner, signIn }) => {
  await signIn();
  await enterClub(page);
  await enterClub(partner);
  await seek(page, 'Đoán từ');
  await expect(page.getByText('Đang tìm bạn ...')).toBeVisible();
  await seek(partner, 'Đoán từ');
  for (const side of [page, partner]) {
    await expect(side.getByText(/^Minh An · owner/)).toBeVisible();
    await expect(side.getByText(new RegExp(`^${PARTNER} · owner`))).toBeVisible();
  }
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Tìm bạn chơi ngay')).toBeVisible();
  await expect(partner.getByText(/^Minh An/)).toBeHidden();
});

test('whoever finds nobody can wait on', async ({ page, signIn }) => {
  await signIn();
  const lines = watchLines(page);
  await enterClub(page);
  await seek(page, 'Trò chuyện');
  await expect(page.getByText('Chưa tìm được ai')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Tiếp tục chờ').click();
  await expect(page.getByText(/^Minh An · owner/)).toBeVisible({ timeout: 20_000 });

  const searches = lines.filter(({ said }) => matching(said).length);
  expect(searches).toHaveLength(2);
  for (const { session, said } of searches) {
    expect(said).toEqual([
      `SUBSCRIBE /ovtopic-stream/${session}/matching`,
      'SEND /app/ovdiscuss-stream/v2/matching/mini_talk',
    ]);
  }
  expect(searches[0]!.session).not.toBe(searches[1]!.session);
});

test('whoever leaves at once is paired with nobody, and can go elsewhere', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const lines = watchLines(page);
  await enterClub(page);
  await expect.poll(() => lines.length).toBe(1);
  await server.answer('club/auth', { delay: 1000, times: 1 });
  await seek(page, 'Đoán từ');
  await expect.poll(async () => (await server.received('club/auth')).length).toBe(2);
  await button(page, 'Quay lại').click();
  await button(page, 'Tham gia phòng 1').click();
  await expect(page.getByText('Minh An · owner1')).toBeVisible();
  // The late token has come by now.
  await page.waitForTimeout(1000);
  expect(lines.map(({ said }) => matching(said))).toEqual([[], []]);
});
