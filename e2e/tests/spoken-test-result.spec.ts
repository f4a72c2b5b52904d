import type { ExamSummary } from '../../src/features/tests/spoken-test/result/requests';
import { button, changeReply, expect, learnTab, test } from '../test';

test.use({ permissions: ['microphone'], pageClock: 'fast' });

const exam: ExamSummary = {
  test_id: 2,
  summary_data: {
    title: 'Chúc mừng bạn!',
    skills: { reflection: { score: 2 } },
    fixed_sentences: [{ user_sentence: 'I like tea too much.', fixed_sentence: 'I love tea.' }],
    improve_words: ['coffee'],
  },
};

test('a learner is invited to a test on the road, takes it, and returns to the road', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await server.standAt({ token, road: 'GIAO_TIEP' });
  const invitation = { type: 'ENABLE_LEVEL_TEST', title: 'Lên trình A1 nào!', level_test_id: 2 };
  await changeReply(page, /\/communicate\/topics\?/, () => ({ popups: [invitation] }));
  await server.answerWith('/level_test/conversation', {
    conversation_id: 55,
    message: { question_message_id: 1, content: 'Tea or coffee?' },
  });
  await server.answerWith('/level_test/chat_audio', { content: 'tea', bot_message_id: 2 });
  await server.answerWith('/level_test/chat', { content: 'Well done!', is_finish_message: true });
  await server.answerWith('/level_test/summary', exam);

  await page.goto('/');
  await button(page, 'Bắt đầu bài test').click();
  await button(page, 'Bắt đầu').click();
  await button(page, 'Ghi âm').click();
  await button(page, 'Dừng ghi âm').click({ delay: 400 });
  await button(page, 'Xem kết quả').click();
  await expect(page.getByText('Chúc mừng bạn!')).toBeVisible();
  expect(await server.received('/level_test/outline')).toMatchObject([{ query: { test_id: '2' } }]);

  await page.unroute(/\/communicate\/topics\?/);
  await button(page, 'Quay về').dblclick();
  await expect(learnTab(page)).toBeVisible();
  await expect(button(page, 'Bắt đầu')).toBeHidden();
});

test('an earlier result shows the learner what to improve, and lets them try again', async ({
  page,
  server,
  signIn,
}) => {
  const popup = { title: 'Nghỉ một chút nhé!', description: 'Mai bạn thử lại nha.' };
  const tests = [{ summary_id: 9, title: 'Kiểm tra A1', date: '28/12/2026' }];
  await server.answerWith('/level_test/test_history', { tests });
  await server.answerWith('/level_test/test_history_result', exam);
  await server.answerWith('/level_test/outline', { title: 'Trình độ A1', popup });
  await server.answerWith('/campaign/1', {
    id: 8,
    type: 'ROUTE',
    is_open: true,
    title: 'Xem lại bài thi?',
    router_button_tab: 'EXAM_HISTORY_SCREEN',
  });
  await signIn();
  await page.goto('/');
  await button(page, 'Xem ngay').click();
  await button(page, /^Kiểm tra A1/).click();

  await button(page, 'Xem nhận xét').click();
  await expect(page.getByText('I love tea.')).toBeVisible();
  const voice = page.waitForRequest(/\.mp3/);
  await button(page, 'Coffee').click();
  await voice;

  await button(page, 'Kiểm tra lại').click();
  await expect(page.getByText('Trình độ A1')).toBeVisible();
  await button(page, 'Bắt đầu').click();
  await expect(page.getByText('Nghỉ một chút nhé!')).toBeVisible();
  await button(page, 'Mình hiểu rồi').click();
  await button(page, 'Quay lại').click();
  await expect(button(page, /^Kiểm tra A1/)).toBeVisible();
  expect(await server.received('/level_test/conversation')).toEqual([]);
});
