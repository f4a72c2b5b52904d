/*
 * Follows one learner's words from a lesson into the profile. One word is marked as memorized
 * before the app opens, the lesson adds the others, and the chart must then count the new,
 * reviewed and memorized words apart. Taking the memorized word back in the book must move it to
 * the group of new words.
 */
import { expect, test } from '../lessons';
import { button, learnTab } from '../test';
import { passLeague, playWords } from '../whole-lessons';

test.use({ permissions: ['microphone'] });
test.describe.configure({ timeout: 120_000 });

const HELLO = 10101;

test('words from a lesson appear in the chart and in the book, and can be learned again', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'TU_VUNG', level: 1, missions: { 101: 4, 102: 4 } });
  // Goes through the API with the learner's own token, before the page opens, so the lesson
  // already starts with this word memorized.
  await page.request.put('/kivo/api/v1/learnfeed/level/change-practice-deepl-status', {
    headers: { authorization: token },
    data: { word_id: HELLO, practice_status: 'MEMORIZED' },
  });
  await page.goto('/');
  await playWords(page, server);
  await button(page, 'Hoàn thành').click();
  await button(page, 'Để sau').click();
  await passLeague(page);
  await expect(learnTab(page)).toBeVisible();

  await page.getByRole('tab', { name: 'Profile' }).click();
  for (const count of ['mới học (3 từ)', 'mới ôn (1 từ)', 'đã nhớ (1 từ)']) {
    await expect(page.getByText(count)).toBeAttached();
  }
  await button(page, 'Xem chi tiết Từ & cụm').click();
  const group = (name: string) => page.getByRole('tab', { name });
  await group('Mới ôn').click();
  await expect(page.getByText('goodbye')).toBeInViewport();

  await group('Đã nhớ').click();
  await button(page, 'Học lại hello').click();
  await button(page, 'Xác nhận').click();
  await expect(button(page, 'Học lại hello')).toBeHidden();
  await group('Mới học').click();
  // `exact` is needed because a plain text match would also accept longer texts that contain
  // "hello".
  await expect(page.getByText('hello', { exact: true })).toBeInViewport();
});
