import { expect, test } from '../study';
import { button, learnTab, placeAtRest } from '../test';

const ADD = '/personal_vocab_bucket/add_sentence';
const REMOVE = '/personal_vocab_bucket/remove_sentence';

test('a guest saves a phrase of a lesson into a new set, finds it in the Gym and adds to it', async ({
  page,
  server,
  study,
}) => {
  await study.openRoad();
  await button(page, 'Bắt đầu học').click();
  await placeAtRest(button(page, 'Học cơ bản'));
  await page.getByRole('tab', { name: 'Mở rộng' }).click();
  await placeAtRest(page.getByTestId('part-marker'));
  const save = button(page, 'Lưu câu').and(page.locator(':visible')).last();
  await save.click();
  await button(page, 'Tạo mới').click();

  const name = page.getByLabel('Chủ đề mới');
  await expect(name).toBeFocused();
  await page.keyboard.type('Đi chợ');
  await button(page, 'Tạo mới').click();
  await expect(page.getByRole('checkbox', { name: /Đi chợ\s*0 cụm từ/ })).toBeChecked();
  await button(page, 'Xong').click();
  await expect(page.getByText('Thêm thành công')).toBeVisible();
  // The lesson continues where it was.
  await expect(button(page, 'Học mở rộng')).toBeVisible();
  await expect(save).toHaveAttribute('aria-pressed', 'true');
  const [added] = await server.received(ADD);
  const { sentences, bucket_ids } = added!.body as {
    sentences: { sentence_en: string }[];
    bucket_ids: number[];
  };
  expect(bucket_ids).toEqual([expect.any(Number)]);
  const saved = sentences[0]!.sentence_en;

  await button(page, 'Quay lại').click();
  await expect(learnTab(page)).toBeVisible();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await page.getByText('Bộ bài học của tôi', { exact: true }).click();
  await page.getByText('1 cụm từ').click();
  await expect(button(page, saved)).toBeVisible();

  await button(page, 'Sửa').click();
  await expect(page.getByLabel('Thêm cụm từ mới')).toBeFocused();
  await page.keyboard.type('How much is it?');
  await button(page, 'Thêm mới').click();
  await expect(button(page, 'Nghe How much is it?')).toBeVisible();
  await expect(page.getByText('0/250')).toBeVisible();
  await button(page, `Xoá ${saved}`).click();
  await button(page, 'Xoá').click();
  await expect(button(page, `Nghe ${saved}`)).toBeHidden();
  expect(await server.received(REMOVE)).toHaveLength(1);

  await button(page, 'Xong').click();
  await expect(button(page, 'How much is it?')).toBeVisible();
  await expect(button(page, saved)).toBeHidden();
});
