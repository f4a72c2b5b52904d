import { expect, nextQuestion, plainStep, step, test } from './study';
import { button, placeAtRest } from './test';

const ended = async (saves: () => Promise<Record<string, unknown>[]>) =>
  (await saves()).map(({ lesson_detail_id }) => lesson_detail_id);

test('a situation opens with its sentences, a film and a break', async ({
  page,
  study,
  server,
  baseURL,
}) => {
  await study.open([
    step('OUTLINE_PRACTICE_SPEAK', {
      lesson_id: 55,
      lesson_name_en: 'For here or to go?',
      lesson_thumbnail: `${baseURL}/media/pictures/lesson-barista.png`,
      sentences: [
        { sentence_en: 'Hello!', sentence_vi: 'Xin chào!', audio: '/media/voices/hello.mp3' },
        { sentence_en: 'Goodbye!', audio: '/media/voices/hello.mp3', is_done: true },
      ],
    }),
    step('WATCH_VIDEO', { link: `${baseURL}/media/weekend.mp4` }),
    step('BREAK', { content: 'Nhớ <JadeGreen>to go</JadeGreen> nhé!' }),
    plainStep,
  ]);
  await expect(button(page, 'Hello! Xin chào!')).toBeVisible();
  await page.screenshot({ path: '/tmp/cards-1.png' });
  await button(page, 'Hello! Xin chào!').click();
  await button(page, 'Bắt đầu').dblclick();

  // Back asks nothing here, and the film's time stays out of sight of a drag until it is known.
  await expect(page.locator('video')).toBeVisible();
  await page.waitForTimeout(700);
  await page.screenshot({ path: '/tmp/cards-2.png' });
  await page.evaluate(() => history.back());
  await expect(button(page, 'Bỏ qua')).toBeHidden();
  await button(page, 'Dừng video').click();
  await page.waitForTimeout(700);
  await page.screenshot({ path: '/tmp/cards-3.png' });
  await button(page, 'Bỏ qua').click();

  await expect(page.getByText('Làm tốt lắm!')).toBeVisible();
  await page.waitForTimeout(700);
  await page.screenshot({ path: '/tmp/cards-4.png' });
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  await expect.poll(() => ended(study.saves)).toEqual([1, 2, 3]);
});

test('a chunk is explained piece by piece', async ({ page, study, baseURL }) => {
  await study.open([
    step('INSTRUCTION_FINISH_V2', {
      is_show_instruction: true,
      thumbnail: `${baseURL}/media/pictures/lesson-barista.png`,
      text_1: 'Tuyệt vời, để gọi đồ mang đi, hãy dùng cụm:',
      question_highlight_en: '... to go, please.',
      question_highlight_vi: 'Cho tôi ... mang đi.',
      text_2: 'Như trong câu:',
      text_3: '<b>A coffee</b> to go, please.',
      text_4: 'Cho tôi một cà phê mang đi.',
      text_5: 'Học tiếp để hoàn thành tình huống nhé!',
    }),
    plainStep,
  ]);
  await page.waitForTimeout(700);
  await page.screenshot({ path: '/tmp/cards-5.png' });
  for (let i = 0; i < 5; i++) {
    await button(page, 'Xem tiếp').click();
    await page.waitForTimeout(1200);
    await page.screenshot({ path: `/tmp/cards-${6 + i}.png` });
  }
  await button(page, 'Đã hiểu').click();
  await expect(nextQuestion(page)).toBeVisible();
});
