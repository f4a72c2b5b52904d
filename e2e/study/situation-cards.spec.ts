import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

test('a situation begins with its sentences, a film and a break', async ({
  page,
  study,
  server,
  baseURL,
}) => {
  const audio = `${baseURL}/media/voices/hello.mp3`;
  await study.open([
    step('OUTLINE_PRACTICE_SPEAK', {
      lesson_id: 55,
      lesson_name_en: 'For here or to go?',
      sentences: [{ sentence_en: 'Hello!', sentence_vi: 'Xin chào!', audio }],
    }),
    step('WATCH_VIDEO', { link: `${baseURL}/media/weekend.mp4` }),
    step('BREAK', { content: 'Nhớ <JadeGreen>to go</JadeGreen> nhé!' }),
    plainStep,
  ]);
  const sound = page.waitForRequest(audio);
  await button(page, 'Hello! Xin chào!').click();
  await sound;
  await button(page, 'Bắt đầu').dblclick();

  const film = page.locator('video');
  await expect
    .poll(() => film.evaluate((it: HTMLVideoElement) => it.currentTime))
    .toBeGreaterThan(0);
  await page.evaluate(() => history.back());
  await button(page, 'Dừng video').click();
  await expect(page.getByText('Bạn thực sự muốn thoát?')).toBeHidden();
  await button(page, 'Bỏ qua').click();

  await expect(page.getByText('Làm tốt lắm!')).toBeVisible();
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  const ended = [1, 2, 3].map((lesson_detail_id) => ({ lesson_detail_id }));
  await expect.poll(study.saves).toMatchObject(ended);
  const marked = await server.received('/communicate/update_current_learn_lesson');
  expect(marked.map(({ body }) => body)).toMatchObject([{ lesson_id: 55 }, { lesson_id: 101 }]);
});

test.describe(() => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('a phrase is explained piece by piece, and each piece is in view', async ({
    page,
    study,
    baseURL,
  }) => {
    await study.open([
      step('INSTRUCTION_FINISH_V2', {
        is_show_instruction: true,
        thumbnail: `${baseURL}/media/scenes/cafe.webp`,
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
    const pieces = [
      /^Tuyệt vời/,
      /^Cho tôi \.\.\./,
      'Như trong câu:',
      /^Cho tôi một/,
      /^Học tiếp để/,
    ];
    for (const piece of pieces) {
      await expect(button(page, 'Đã hiểu')).toBeHidden();
      // A press during the animation is ignored, so the arrow is pressed until it works.
      await expect(async () => {
        await button(page, 'Xem tiếp').click({ timeout: 1000 });
        await expect(page.getByText(piece)).toBeInViewport({ ratio: 1, timeout: 1000 });
      }).toPass();
    }
    await button(page, 'Đã hiểu').click();
    await expect(nextQuestion(page)).toBeVisible();
  });
});

test('a cached picture is visible in a step that was rendered ahead', async ({
  page,
  study,
  baseURL,
}) => {
  const image = `${baseURL}/media/pictures/topic-beach.png`;
  const picture = page.locator(`img[src="${image}"]`);
  const placeholder = page.locator(`img[src="${image}"] + *`);
  await study.open([step('BREAK', { image }), plainStep, step('BREAK', { image }), plainStep]);
  await expect(placeholder).toHaveCount(0);
  await button(page, 'Tiếp tục').click();
  await expect(nextQuestion(page)).toBeVisible();
  await expect(picture).toHaveJSProperty('complete', true);
  await nextQuestion(page).click();
  await expect(picture).toBeVisible();
  await expect(placeholder).toHaveCount(0);
});
