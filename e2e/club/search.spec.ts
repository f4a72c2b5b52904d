import { setTimeout as wait } from 'node:timers/promises';

import { button, holdBack } from '../test';
import {
  enterClub,
  expect,
  expectRole,
  leaveRoom,
  playerIn,
  seek,
  test,
  visitRoom,
  watchLines,
} from './club';

const matching = (said: string[]) => said.filter((each) => each.includes('matching'));

test('two learners who want the same game meet in a room', async ({ page, partner, signIn }) => {
  await signIn();
  await enterClub(page);
  await enterClub(partner);
  await seek(page, 'Đoán từ');
  await expect(page.getByText('Đang tìm bạn ...')).toBeVisible();
  await seek(partner, 'Đoán từ');
  await expect(playerIn(page, 'Anh')).toBeVisible();
  await expect(playerIn(partner, 'An')).toBeVisible();
  await leaveRoom(page);
  await expect(button(page, 'Tìm bạn chơi ngay')).toBeVisible();
  await expect(playerIn(partner, 'An')).toBeHidden();
});

test('a game starts even if the partner was ready before the room opened for the learner', async ({
  page,
  partner,
  signIn,
}) => {
  await signIn();
  const release = await holdBack(page, /RoomGameScreen/);
  await enterClub(page);
  await enterClub(partner);
  await seek(page, 'Đoán từ');
  await expect(page.getByText('Đang tìm bạn ...')).toBeVisible();
  // Delays the partner, so that the learner enters the room first and is the one who can start the game.
  await partner.route(/club\/activity/, async (route) => {
    await wait(1000);
    await route.fallback();
  });
  await seek(partner, 'Đoán từ');
  await button(partner, 'Tôi đã sẵn sàng').click();
  await expect(button(partner, 'Huỷ')).toBeVisible();
  release();
  await button(page, 'Bắt đầu ngay').click();
  await expect(partner.getByText('Lượt chơi đầu tiên')).toBeVisible();
});

test('a learner who finds nobody can continue to wait', async ({ page, signIn }) => {
  await signIn();
  const lines = watchLines(page);
  await enterClub(page);
  await seek(page, 'Trò chuyện');
  await expect(page.getByText('Chưa tìm được ai')).toBeVisible({ timeout: 20_000 });
  await button(page, 'Tiếp tục chờ').click();
  await expect(playerIn(page)).toBeVisible({ timeout: 20_000 });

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

test("a learner who cancels a search at once isn't paired, and can enter a room", async ({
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
  await visitRoom(page, 'Tham gia phòng 1');
  await expectRole(page, 'owner1');
  // Waits until the delayed reply has arrived. It must not start the search.
  await page.waitForTimeout(1000);
  expect(lines.map(({ said }) => matching(said))).toEqual([[], []]);
});
