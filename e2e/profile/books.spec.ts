import { button, expect, test } from '../test';

test.use({ pageClock: 'fast' });

const words = (...ids: number[]) =>
  ids.length
    ? [{ title: 'Level 1', data: ids.map((word_id) => ({ word_id, word: `word ${word_id}` })) }]
    : [];

test('the learner learns remembered words again, first one of them and then all', async ({
  page,
  server,
  signIn,
}) => {
  await signIn();
  const book = (fresh: number[], remembered: number[]) =>
    server.answerWith('/personal/word_statistic', {
      new_vocab: words(...fresh),
      practice_vocab: [],
      close_memorize_vocab: [],
      memorize_vocab: words(...remembered),
    });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Kho từ',
    router_button_tab: 'VOCABULARY_BOOK_SCREEN',
    banner_url: '/no-picture.png',
  });
  await book([1], [2, 3]);
  await page.goto('/');
  await button(page, 'Xem ngay').click();

  const tab = (name: string) => page.getByRole('tab', { name });
  await expect(page.getByText('word 1')).toBeVisible();
  await expect(button(page, 'Học lại tất cả')).toBeHidden();
  await tab('Đã nhớ').click();
  await button(page, 'Học lại word 2').click();
  await book([1, 2], [3]);
  await button(page, 'Xác nhận').click();

  await expect(button(page, 'Học lại word 2')).toBeHidden();
  await expect(tab('Đã nhớ')).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByTestId('new-words')).toBeVisible();
  expect((await server.received('/change-practice-deepl-status'))[0]?.body).toMatchObject({
    word_id: 2,
    practice_status: 'NEW_LEARN',
    learn_type: 'WORD',
  });

  await server.answer('/reset-deepl-status', { httpStatus: 500, body: {}, times: 1 });
  await button(page, 'Học lại tất cả').click();
  await button(page, 'Xác nhận').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(button(page, 'Học lại word 3')).toBeVisible();

  await server.answerWith('/reset-deepl-status', {});
  await book([1, 2, 3], []);
  await button(page, 'Học lại tất cả').click();
  await button(page, 'Xác nhận').click();
  await expect(page.getByText('word 3')).toBeVisible();
  await expect(tab('Mới học')).toHaveAttribute('aria-selected', 'true');
  await expect(button(page, 'Học lại tất cả')).toBeHidden();
});
