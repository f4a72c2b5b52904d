/*
 * Walks through the club as a newcomer, a guest and a learner whose profile is late. Each test
 * enters through the helpers of './club' or the app's own buttons, then checks what the page
 * shows. Two tests also watch the page's connections, and two ask the local server which requests
 * reached it.
 */
import { button, newPhone } from '../test';
import { enterClub, expect, openClub, test, watchLines } from './club';

test('a newcomer is welcomed once, and shown a film about the club', async ({ page, signIn }) => {
  await signIn();
  await openClub(page);
  await expect(page.getByText('Chào mừng bạn đến với')).toBeVisible();
  await button(page, 'Xem hướng dẫn').click();
  const hint = page.getByText('Hãy cùng xem thử một phòng đang chơi như thế nào nhé!');
  await expect(hint).toBeVisible();
  await button(page, 'Vào xem phòng mẫu').click();
  const film = page.locator('video');
  // The video element can exist before anything plays, so the test waits until the position has
  // left 0.
  await expect
    .poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime))
    .not.toBe(0);
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Vào xem phòng mẫu')).toBeVisible();
  await expect(hint).toBeHidden();

  // On the second visit the sample room is still offered, but the welcome must not return.
  await openClub(page);
  await expect(button(page, 'Vào xem phòng mẫu')).toBeVisible();
  await expect(page.getByText('Chào mừng bạn đến với')).toBeHidden();
});

test('a guest can look around, and is asked to sign in for everything else', async ({ page }) => {
  // Watching starts before the club opens. A connection made on entry would therefore be in the
  // list, which must still be empty at the end.
  const lines = watchLines(page);
  await enterClub(page);
  for (const way of ['Tham gia phòng 1', 'Tìm bạn chơi ngay', 'Tin nhắn']) {
    await button(page, way).click();
    const offer = page.getByText('Bạn chưa đăng nhập');
    await expect(offer).toBeVisible();
    await page.goBack();
    await expect(offer).toBeHidden();
  }
  expect(lines).toEqual([]);
});

test('leaving the club closes its connection and stops its requests', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const lines = watchLines(page);
  await enterClub(page);
  // The connection has to be in use before the learner leaves. Otherwise there might be nothing to
  // close.
  await expect.poll(() => lines[0]?.said.length).toBeGreaterThan(0);
  await button(page, 'Quay lại').click();
  await expect(button(page, 'Tìm bạn luyện nói')).toBeVisible();
  // The list must hold exactly one closed connection, so a second one opened on the way out would
  // also fail.
  await expect.poll(() => lines.map(({ isOpen }) => isOpen)).toEqual([false]);
  const count = async () => (await server.received('room-census')).length;
  const before = await count();
  // Without this check, a lobby that had requested no rooms would pass the comparison below with 0
  // and 0.
  expect(before).toBeGreaterThan(0);
  // Waits longer than the lobby would before it requests the rooms again.
  await page.waitForTimeout(2000);
  expect(await count()).toBe(before);
});

test('a learner who has just signed in can look around the club before their profile has loaded', async ({
  page,
  server,
}) => {
  const phone = newPhone();
  const { id } = await server.addLearner(
    `before-${phone}`,
    { phone, username: 'Thu Hà' },
    'bi-mat',
  );
  const profile = 'GET /usersv/api/v1/user';
  // The profile request fails from here until the empty answer further down replaces this one.
  await server.answer(profile, { httpStatus: 503, body: { status: 503 } });
  await page.goto('/');
  await page.getByText('Tôi đã có tài khoản').click();
  await page.getByPlaceholder('Nhập số điện thoại của bạn').fill(phone);
  await page.getByPlaceholder('Nhập mật khẩu').fill('bi-mat');
  await button(page, 'Đăng nhập').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, 'Tìm bạn luyện nói').click();
  await button(page, 'Xem hướng dẫn').click();
  await expect(button(page, 'Tham gia phòng 1')).toBeVisible();
  // The club's own user record is requested by the learner's id, so nothing may be asked for while
  // the profile is missing.
  expect(await server.received('club/user')).toEqual([]);

  await server.answer(profile, {});
  await expect(page.getByText('Thu Hà')).toBeVisible({ timeout: 30_000 });
  const asked = async () => (await server.received('club/user')).map(({ query }) => query.user_id);
  // Query values are strings, hence the conversion of the id.
  await expect.poll(asked).toEqual([String(id)]);
});
