/*
 * These tests walk through the parts of a sound's lesson with questions and scores that the test
 * itself sets, so the saved results can be predicted exactly. `openPart` puts the server's replies
 * in place, loads the app and presses through to one part. `say` then sets the score of the next
 * take before it records, so a test steers the part take by take. Both act on the same `server`,
 * whose record of requests to `SAVED` shows what was saved and in which order.
 */
import type { Page } from '@playwright/test';

import type { IpaQuestion } from '../../src/features/sounds/pronunciation/course';
import { button, expect, test, type ServerDesk } from '../test';
import { watchToasts } from '../toasts';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

const SAVED = '/gym/ipa/save-result';

/**
 * `more` is spread last, so a `data` object in it replaces the whole default `data` and isn't
 * merged with it.
 */
const question = (id: number, word: string, more?: Partial<IpaQuestion>): IpaQuestion => ({
  course_ipa_detail_id: id,
  type_learn: 'HOC_PHAT_AM',
  data: { word, content: word, check_ipa: '/θ/', word_pronoun: `/${word}/`, meaning_vn: 'nghĩa' },
  ...more,
});

/** Opens the part of a sound's lesson whose button has this name. */
async function openPart(page: Page, server: ServerDesk, name: string, questions: IpaQuestion[]) {
  // With no part locked, a test can enter any of the three directly, without finishing the part
  // before it.
  const open = (type_learn: string) => ({ type_learn, is_lock: false });
  await server.answerWith('/gym/ipa/lesson', {
    ipa_lessons: [
      {
        id: 5,
        description: 'θ',
        pronounce: open('HOC_PHAT_AM'),
        pair: open('CAP_TU'),
        practice: open('LUYEN_TAP'),
      },
    ],
  });
  await server.answerWith('/gym/ipa/question', { questions, turn_play: 3 });
  await server.answerWith(SAVED, {});
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Học phát âm nhé',
    router_button_tab: 'LIST_IPA_SCREEN',
    banner_url: '/no-picture.png',
  });
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  await button(page, name).click();
}

/** Records a take with this score for the sound under study. Everything else in the take is perfect. */
async function say(page: Page, server: ServerDesk, score: number) {
  // The score goes into the letter and its phone, while the word and the total stay at 0.99. A
  // take of 0.1 must therefore be saved as 10; a save of 99 would mean that the app had used the
  // total.
  const sound = { phone_ipa: 'θ', score };
  await server.answerCheck({
    success: true,
    total_score: 0.99,
    result: [{ score: 0.99, letters: [{ letter: 'th', score, phones: [sound] }] }],
  });
  await button(page, 'Ghi âm').click();
  const shown = page.getByText(String(Math.round(score * 100)), { exact: true });
  await expect(shown.filter({ visible: true }).first()).toBeVisible({ timeout: 15_000 });
}

test('a missing guide video can be skipped, and a word can be left after three weak takes', async ({
  page,
  server,
  signIn,
}) => {
  // Watching starts before the page loads, and the loop below polls this same list, so a toast
  // that has already gone still counts.
  const toasts = await watchToasts(page);
  await signIn();
  await openPart(page, server, 'Hướng dẫn phát âm', [
    question(1, 'three', { video_instruction_path: '/no-video.mp4' }),
  ]);
  await expect(page.getByRole('progressbar', { name: 'Đang tải' })).toBeHidden();
  await button(page, 'Vào luyện tập ngay').click();

  for (const [score, toast] of [
    [0.74, 'Cố đạt 75 điểm nhé'],
    [0.34, 'Cố thêm tí nữa nha'],
    [0.1, 'Không ổn rồi'],
  ] as const) {
    await expect(button(page, 'Hoàn thành')).toBeHidden();
    await say(page, server, score);
    await expect.poll(() => toasts).toContain(toast);
  }
  // Three takes give one save, with the last score, 10, and not the best, 74. It arrives before
  // "Hoàn thành" is pressed.
  await expect
    .poll(() => server.received(SAVED))
    .toMatchObject([
      { body: { score: 10, course_ipa_detail_id: 1, turn_play: 3, is_last_question: true } },
    ]);

  // The connection is lost just before the end of the part.
  await page.context().setOffline(true);
  await button(page, 'Hoàn thành').click();
  await expect(page.getByRole('heading', { name: 'Phân biệt cặp âm' })).toBeVisible();
});

test('the words of a pair are saved in the order in which they were said', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  await openPart(page, server, 'Phân biệt cặp từ', [question(1, 'three'), question(2, 'thirst')]);
  // The upper card opens by itself.
  await expect(button(page, 'Ghi âm')).toBeVisible();
  await button(page, /^thirst/).click();
  await say(page, server, 0.8);
  // The second take of the same word replaces the first: the save below has 20, not 80.
  await say(page, server, 0.2);
  await button(page, /^three/).click();
  await say(page, server, 0.45);

  // The second press must not save again; the comparison below also fails if there are more than
  // two saves.
  await button(page, 'Hoàn thành').dblclick();
  // Waits until the part has been left, because the saves are then read once, without polling.
  await expect(button(page, 'Ghi âm')).toBeHidden();
  expect(await server.received(SAVED)).toMatchObject([
    { body: { score: 20, course_ipa_detail_id: 2, is_last_question: false } },
    { body: { score: 45, course_ipa_detail_id: 1, is_last_question: true } },
  ]);
});

test.describe('without a microphone', () => {
  test.use({ permissions: [] });

  test('spoken words can be skipped, and the part still counts as done', async ({
    page,
    server,
    signIn,
  }) => {
    await signIn();
    const words = ['three', 'thirst', 'thin', 'thick'].map((word, at) => question(at + 1, word));
    await openPart(page, server, 'Phân biệt cặp từ', words);
    await button(page, 'Ghi âm').click();
    await button(page, 'Không').click();
    // One skip passes over both words of a pair, so "thin", the third word, comes next.
    await button(page, 'Bỏ qua').click();
    await expect(page.getByText('thin', { exact: true }).first()).toBeVisible();
    await button(page, 'Bỏ qua').click();
    await expect(page.getByRole('heading', { name: 'Luyện tập phát âm' })).toBeVisible();
    const saves = await server.received(SAVED);
    // Skipped words are saved, too, with a score of 0. The fourth, at index 3, closes the part.
    expect(saves).toMatchObject(
      words.map(({ course_ipa_detail_id }, at) => ({
        body: { score: 0, course_ipa_detail_id, is_last_question: at === 3 },
      })),
    );
  });
});
