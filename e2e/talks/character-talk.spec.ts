/*
 * Tests talks with a character, first in a widget opened by itself and then from the role-play
 * world. The first test follows a whole talk up to its verdict, waiting for each new line before
 * it records again. The second cuts the connection that the talk needs and checks that the world
 * returns to its earlier view.
 */
import { tinyWorld } from '../../src/features/roads/role-play-world/tiny-world';
import { button, expect, placeAtRest, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

test('a talk with the taxi driver, with a hint and translations, ends with a verdict', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await page.goto('/NETWORK_LOGGER_SCREEN?widget=CharacterTalk');
  await button(page, 'Trò chuyện').click();
  await expect(page.getByText('Where do you want to go?')).toBeVisible();

  await button(page, 'Dịch').click();
  await expect(page.getByText('Cháu muốn đi đâu nào?')).toBeVisible();
  const hint = page.getByText('Take me to the beach, please.');
  for (const isShown of [true, false, true]) {
    await button(page, 'GỢI Ý').click();
    await expect(hint).toBeVisible({ visible: isShown });
  }
  // The hint was shown twice, but it was requested once: the second showing must reuse the first
  // reply.
  expect(await server.received('/ai_conversation/chat/suggest')).toHaveLength(1);

  const answers = [
    'Ra đó cháu thích ăn gì?',
    'Cháu có thích taxi của bác không?',
    'I forgot to start the car!',
  ];
  for (const answer of answers) {
    await button(page, 'Ghi âm').click();
    await button(page, 'Dừng ghi âm').click();
    await expect(page.getByText(answer)).toBeVisible();
  }
  await expect(page.getByText('Kết quả: 0')).toBeVisible();
});

test("in the role-play world, the camera moves back if a talk doesn't open", async ({
  page,
  server,
  signIn,
}) => {
  // The first stage shows a message and leads to entry 1, counted from zero, which opens the talk.
  const stages = [{ message: [{ text: 'Get in!' }], nextStage: 1 }, { open_function: 'quibo' }];
  const dialogues = { dialogues: { ask: { conditions: [{ condition: 'default', stages }] } } };
  await server.answerWith('/role_play_data', { data: { ...tinyWorld, dialogues } });
  await server.answer('/ai_conversation', { isDropped: true });
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Khu phố nhỏ').click();

  const ground = page.getByTestId('ground');
  // The width is taken while the ground is at rest, because both later checks compare with it.
  const { width, height } = await placeAtRest(ground);
  await ground.click({ position: { x: 0.5 * width, y: 0.3 * height } });
  await expect(page.getByText('Get in!')).toBeVisible();
  // The camera has moved in: a ground 400 wide, for example, must now measure more than 480.
  expect((await ground.boundingBox())!.width).toBeGreaterThan(width * 1.2);
  await button(page, 'Nhấn để tiếp tục').click();
  await expect(page.getByText(/Có chút sự cố rồi/)).toBeVisible();
  // The way back takes time, so the width is polled until it is exactly the one measured before
  // the tap.
  await expect.poll(async () => (await ground.boundingBox())?.width).toBe(width);
});
