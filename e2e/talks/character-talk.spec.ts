import { button, expect, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

test('a talk with the taxi driver, with a hint and translations, ends in its verdict', async ({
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
