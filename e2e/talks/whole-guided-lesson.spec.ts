/*
 * Takes one learner through a whole guided lesson by voice: listening, quick replies and telling a
 * story, and then saves one sentence of that story to a new lesson set. The exercises build on
 * each other, since each opens only after the one before is finished. The sentences spoken in the
 * story are the ones expected on the page and later in the Gym tab.
 */
import type { Page } from '@playwright/test';

import { say } from '../let-hear';
import { button, expect, learnTab, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

/** A timeout for what appears only after a voice has loaded or has been played. */
const SLOW = { timeout: 30_000 };

const text = (page: Page, words: string) => page.getByText(words, { exact: true });

/**
 * Speaks a recorded sentence, which is chosen by its name among the woman's lines.
 */
const answer = (page: Page, voice: string) => say(page, voice, 'lines/woman');

/** Starts an exercise from the page that introduces it. */
async function begin(page: Page, exercise: string) {
  await expect(text(page, exercise)).toBeVisible(SLOW);
  await button(page, 'Bắt đầu').click();
}

test('an invited learner completes a guided lesson, and saves a sentence of their story to a lesson set', async ({
  page,
  server,
  signIn,
}) => {
  // Voices are loaded and played through all exercises, which takes far longer than a usual test.
  test.setTimeout(240_000);
  await server.askForRealEar();
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP', topic: 21 });
  await page.goto('/');
  await expect(button(page, 'Bắt đầu bài test')).toBeVisible();
  // The first visit offers the test; the invitation used below is looked for after the page has
  // loaded again.
  await page.reload();
  await button(page, 'Trải nghiệm ngay').click();

  await begin(page, 'Luyện nghe');
  await button(page, "They're too small.").click(SLOW);
  // The words are pressed in the order in which they have to fill the gaps.
  for (const word of ['receipt', 'paid', 'card']) await button(page, word).click(SLOW);
  await button(page, 'Kiểm tra').click();
  await button(page, 'His money back.').click(SLOW);
  await answer(page, 'in-three-days');
  await page.getByRole('textbox').fill('help', SLOW);
  await button(page, 'Gửi').click();
  await button(page, 'Hoàn thành').click(SLOW);

  await begin(page, 'Luyện phản xạ');
  // The same sentence serves as the answer to all three turns.
  for (let turn = 0; turn < 3; turn += 1) {
    await answer(page, 'no-thank-you-id-like-my-money-back-please');
  }
  await button(page, 'Hoàn thành').click(SLOW);
  await button(page, 'Tiếp tục').click(SLOW);

  await begin(page, 'Tập kể chuyện');
  await button(page, 'Tiếp tục').click();
  // Each key names a recording and each value is the text it must be heard as. `Object.entries`
  // keeps the order of writing, so the story is told from beginning to end.
  const STORY = {
    'i-bought-a-new-shirt-last-week': 'I bought a new shirt last week.',
    'but-it-was-too-small-for-me': 'But it was too small for me.',
    'in-the-end-they-gave-me-my-money-back': 'In the end, they gave me my money back.',
  };
  for (const [voice, line] of Object.entries(STORY)) {
    await answer(page, voice);
    await expect(text(page, line)).toBeVisible(SLOW);
    await button(page, 'TIẾP TỤC').click();
  }
  // The whole story is the three sentences joined by single spaces, and the exact match allows
  // nothing else.
  await expect(text(page, Object.values(STORY).join(' '))).toBeVisible();
  await button(page, 'Lưu lại').click();
  // Only this sentence is ticked, and it is the one looked for in the saved set at the end.
  await page.getByRole('checkbox', { name: 'But it was too small for me.' }).click();
  await button(page, 'Tiếp tục').click();
  await button(page, 'Tạo mới').click();
  await page.getByLabel('Chủ đề mới').fill('Trả hàng');
  // The same label is pressed twice: first to open the form, and now to create the set under the
  // name just typed.
  await button(page, 'Tạo mới').click();
  await button(page, 'Xong').click();

  await expect(learnTab(page)).toBeVisible();
  // Exactly one item may be marked as learned, the lesson just finished.
  await expect(page.getByRole('img', { name: 'Đã học xong' })).toHaveCount(1);
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /Bộ bài học của tôi/).click();
  await button(page, /Trả hàng/).click();
  await expect(text(page, 'But it was too small for me.')).toBeVisible();
});
