import { expect, test } from '../lessons';
import { button } from '../test';
import { playPhrases, playWords } from '../whole-lessons';

test.use({ permissions: [] });

// A whole lesson of words takes a minute on the fast clock, and longer on a busy machine.
test.describe.configure({ timeout: 240_000 });

test('a learner without a microphone gets to level 3', async ({ page, server }) => {
  await page.goto('/');
  await button(page, 'Bắt đầu ngay').click();
  // The first lesson asks the learner to speak. It offers this button instead.
  await page.addLocatorHandler(button(page, 'Chế độ bấm'), (touch) => touch.click(), { times: 1 });
  await playWords(page, server, { isTyping: true });
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('LEVEL 2', { exact: true })).toBeVisible();

  // Only the phrases of level 2 are left.
  const missions = { 201: 5, 202: 5, 205: 2, 206: 1, 207: 1 };
  await server.standAt({ road: 'TU_VUNG', level: 2, missions });
  await page.reload();
  await button(page, 'Bắt đầu ngay').click();
  await playPhrases(page, server, { canSpeak: false });
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('LEVEL 3', { exact: true })).toBeVisible();
});
