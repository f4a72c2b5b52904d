import { button, holdBack } from '../test';
import { watchToasts } from '../toasts';
import {
  changeMessages,
  enterClub,
  expect,
  expectRole,
  leaveRoom,
  openClub,
  test,
  visitRoom,
  watchLines,
} from './club';

test('a tap opens a room, and leaving the room closes its connection', async ({
  page,
  server,
  signIn,
}) => {
  const { id } = await signIn({ phone: '0912345678' });
  const lines = watchLines(page);
  await enterClub(page);
  await expect.poll(() => lines[0]?.said).toContain(`SEND /app/ovdiscuss-stream/chat/join/${id}`);

  await visitRoom(page, 'Vào xem phòng 3');
  await expectRole(page, 'guest');
  const [, room] = lines;
  const asked = await server.received('');
  const [auth, activity] = asked
    .filter(({ path }) => /club\/(auth|activity)$/.test(path))
    .slice(-2);
  expect(auth!.body).toEqual({
    name: 'Minh An',
    phone: '0912345678',
    club_user_id: id,
    user_from: 'KIVO',
    room: 'room-3',
    is_playing_channel: true,
    app_v: expect.any(String),
  });
  expect(activity!.headers.authorization).toBe(room!.pass);
  // The app listens to the room before it joins, because the room may answer at once.
  const beforeJoining = room!.said.slice(
    0,
    room!.said.indexOf('SEND /app/ovdiscuss-stream/v2/room-3/join'),
  );
  expect(beforeJoining).toContain('SUBSCRIBE /ovtopic-stream/room-3/join');
  expect(beforeJoining).toContain('SUBSCRIBE /ovtopic-stream/room-3/start');

  await leaveRoom(page);
  await expect.poll(() => room!.isOpen).toBe(false);
  await visitRoom(page, 'Tham gia phòng 1');
  await expectRole(page, 'owner1');
  expect(lines.map(({ isOpen }) => isOpen)).toEqual([true, false, true]);
});

test('a room that opens while the previous one is still closing stays open', async ({
  page,
  signIn,
}) => {
  await signIn();
  const lines = watchLines(page);
  await enterClub(page);
  await expect.poll(() => lines.length).toBe(1);
  await visitRoom(page, 'Vào xem phòng 3');
  await expectRole(page, 'guest');
  await leaveRoom(page);
  // Taps as soon as a finger could, while the screen of the first room is still sliding away.
  await expect.poll(() => lines[1]!.isOpen, { intervals: [20] }).toBe(false);
  await button(page, 'Tham gia phòng 2').dispatchEvent('click');
  await expectRole(page, 'owner2');
  await page.waitForTimeout(500);
  expect(lines.map(({ isOpen }) => isOpen)).toEqual([true, false, true]);
});

test("a learner who turns back before a room has opened doesn't stay in it", async ({
  page,
  signIn,
}) => {
  await signIn();
  await holdBack(page, /RoomGameScreen/);
  const lines = watchLines(page);
  await enterClub(page);
  await visitRoom(page, 'Tham gia phòng 2');
  await expect(button(page, 'Tìm bạn chơi ngay')).toBeHidden();
  const room = lines.find(({ said }) => said.some((each) => each.endsWith('room-2/join')));
  expect(room?.isOpen).toBe(true);
  await page.goBack();
  await expect.poll(() => room?.isOpen).toBe(false);
});

test('the lobby shows who is in which room', async ({ page, partner, signIn }) => {
  await signIn();
  await enterClub(page);
  await enterClub(partner);
  await visitRoom(page, 'Tham gia phòng 2');
  await expectRole(page, 'owner2');
  await button(partner, 'Vào xem phòng 2').waitFor();
  await leaveRoom(page);
  await visitRoom(partner, 'Tham gia phòng 2');
  await expectRole(partner, 'owner2');
});

test("a full room can't be entered", async ({ page, server, signIn }) => {
  await signIn();
  await enterClub(page);
  await button(page, 'Vào xem phòng 5').click();
  await expect(page.getByText('Phòng đã đầy')).toBeVisible();
  await button(page, 'Tiếp tục chọn phòng').click();
  await expect(page.getByText('Phòng đã đầy')).toBeHidden();
  await expect(button(page, 'Vào xem phòng 6')).toBeDisabled();
  const rooms = (await server.received('club/auth')).map(({ body }) => body.room);
  expect(rooms).toEqual(['DEFAULT']);
});

test('a room opens only once a message says that the learner is in it', async ({
  page,
  signIn,
}) => {
  const { id } = await signIn();
  await changeMessages(page, '/join', (body) => {
    const users = (body.users as { club_user_id: number }[]).filter(
      (user) => user.club_user_id !== id,
    );
    return ['Somebody comes', JSON.stringify({ ...body, users }), JSON.stringify(body)];
  });
  await enterClub(page);
  await visitRoom(page, 'Vào xem phòng 4');
  await expectRole(page, 'guest');
  await leaveRoom(page);
  await expect(button(page, 'Vào xem phòng 4')).toBeVisible();
});

test('a learner can enter a room after the server has sent bad replies', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const toasts = await watchToasts(page);
  const lines = watchLines(page);
  await server.answer('room-census', { body: { status: 200 }, times: 1 });
  await openClub(page);
  await button(page, 'Xem hướng dẫn').click();
  const rooms = [{ id: 9, room: 'room-1' }];
  await server.answerWith('room-census', { rooms });
  const way = button(page, 'Tham gia phòng 9');
  await expect(way).toBeVisible();
  await expect.poll(() => lines[0]?.said).toBeTruthy();

  // Two bad replies: one without the pass for the connection to the room, and one with a pass that the
  // broker refuses.
  const answers = [{ status: 200 }, { status: 200, data: 'nobody' }];
  await server.answerWith('club/activity', []);
  for (const [turn, body] of answers.entries()) {
    await server.answer('club/auth', { body, times: 1 });
    await way.click();
    await expect.poll(async () => (await server.received('club/auth')).length).toBe(turn + 2);
  }
  await way.click();
  await expectRole(page, 'owner1');
  expect(toasts).toContain('THE LUMORA đang gặp chút vấn đề, bạn chờ chút nhé!');
});
