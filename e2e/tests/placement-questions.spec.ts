import type { LevelTestQuestion } from '../../src/features/tests/placement-test/records';
import { setClock } from '../fast-clock';
import { listen } from '../open-lines';
import { openStart } from '../placement-test';
import { button, expect, test } from '../test';
import { watchToasts } from '../toasts';

test.use({ pageClock: 'fast', permissions: ['microphone'] });

const seen: LevelTestQuestion = {
  question_id: 3,
  type: 'knowledge1',
  video: '/media/no-such-file.mp4',
  question: `I like ${'_'.repeat(14)}.`,
  answer_obfuscate: ['tea', 'milk'],
  answer_right: ['tea'],
};
const heard: LevelTestQuestion = {
  question_id: 1,
  type: 'listening2',
  audio: '/media/no-such-file.mp3',
  answer_obfuscate: ['tea', 'milk'],
  answer_right: ['tea'],
};
const said: LevelTestQuestion = { question_id: 2, type: 'speaking1', question: 'I like tea.' };

test('a learner gets past missing clips and a failed check, and the microphone closes when they leave', async ({
  page,
  server,
  signIn,
}) => {
  const toasts = await watchToasts(page);
  const openLines = await listen(page);
  await signIn();
  await openStart(page, server, {
    vocabulary: [seen],
    grammar: [],
    listening: [heard],
    pronunciation: [said],
    advance: [],
  });
  await button(page, 'Bắt đầu').click();

  await expect(page.getByText('Video chưa mở được.')).toBeVisible();
  await button(page, 'tea').click();
  await button(page, 'Câu tiếp theo').click();

  // The recording can be played twice, but plays that fail don't count.
  for (let press = 0; press < 3; press++) {
    await button(page, 'Nghe câu hỏi').click();
    await expect(button(page, 'Nghe câu hỏi')).toBeEnabled();
  }
  await button(page, 'tea').click();
  await button(page, 'Câu tiếp theo').click();

  await server.answerCheck({ status: 429, data: { data: { title: 'Mai nói tiếp nhé' } } });
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click();
  await expect.poll(() => toasts).toContain('Đã có lỗi xảy ra. Thử lại.');
  await expect(button(page, 'Hoàn thành')).toBeEnabled();
  await expect(page.getByText('Mai nói tiếp nhé')).toBeHidden();

  await setClock(page, 'real');
  await button(page, 'Ghi âm').click();
  await expect.poll(openLines).toEqual(['audio']);
  await button(page, 'Đóng').click();
  await button(page, 'Dừng lại').click();
  await expect.poll(openLines).toEqual([]);
  expect(await server.received('/speech')).toHaveLength(1);
});
