/*
 * Takes pictures of the feedback survey and of the passing ratings at three screen sizes. Each
 * test sets the server's answers, opens a short lesson and leaves it, then presses through the
 * screens and saves a picture at each stage. The pictures aren't compared with anything: a run
 * fails when a control doesn't appear or can't be pressed.
 */
import { expect, plainStep, nextQuestion, step, test } from '../study';
import { button } from '../test';
/**
 * The survey test goes from the second question straight to the comment field, so it expects the
 * screen of type NEW to be passed over.
 */
const screens = [
  { screen_type: 'SATISFACTION_LEVEL', title: 'Bạn thấy bài học <b>hôm nay</b> thế nào?', description: 'Mức độ hài lòng' },
  { screen_type: 'IS_PRACTICAL_SCENARIO', title: 'Tình huống trong bài có gần với <JadeGreen>cuộc sống của bạn</JadeGreen> không?' },
  { screen_type: 'NEW', title: 'x' },
  { screen_type: 'IMPROVEMENT_FEEDBACK', title: 'Mình có thể làm gì để bài học tốt hơn?' },
  { screen_type: 'JOB', title: 'Bạn đang làm công việc gì?', data: ['Học sinh, sinh viên','Nhân viên văn phòng','Kinh doanh tự do','Đang tìm việc','Công việc khác'].map((answer) => ({ answer, submit_answer: answer })) },
];
/**
 * Odd places get 5 and even places 4, so the five ratings are 4, 5, 4, 5, 4.
 */
const user_rating = ['Minh Anh','Quốc Bảo','Thu Hà','Hoàng Long','Ngọc Mai'].map((title, i) => ({ title: title + ' rất thích học ở đây', rating: i % 2 ? 5 : 4, subtitle: 'Bài học ngắn, dễ hiểu, mình nói tiếng Anh tự tin hơn hẳn sau một tháng học' }));
// The phone keeps the settings of the test project. The desk also turns off touch, so it differs
// in more than its size.
for (const [name, use] of Object.entries({ phone: {}, small: { viewport: { width: 320, height: 568 } }, desk: { viewport: { width: 1280, height: 800 }, isMobile: false, hasTouch: false } })) {
  test.describe(name, () => {
    test.use(use);
    // The size is part of the file name, as in small-5k.png, so the three runs don't overwrite
    // each other's pictures.
    const shot = (page: any, what: string) => page.screenshot({ path: `/tmp/c5/shots/${name}-${what}.png` });
    test('survey ' + name, async ({ page, server, study }) => {
      await server.answerWith('/communicate/video_produce_summary', { next_lesson: { lesson_id: 504 } });
      await server.answerWith('/communicate/content_feedback', {});
      const record = { lesson_id: 503, feedback_data: { screens, summary_title: 'Cảm ơn bạn!', summary_description: 'Góp ý của bạn giúp bài học ngày càng hay hơn.' } } as any;
      await study.open([step('CONVERSATION', { video_url: '/media/first-talk.mp4' }), plainStep], { record });
      await button(page, 'Bỏ qua cuộc trò chuyện').click();
      await button(page, 'Học tiếp').click();
      // The trial click waits until the first answer stands still and can be pressed, but chooses
      // nothing. The pause after it leaves time for the rest of the screen.
      await page.getByRole('radio').first().click({ trial: true });
      await page.waitForTimeout(600);
      await shot(page, '1');
      // Places count from 0, so this chooses the fourth answer.
      await page.getByRole('radio').nth(3).click(); await page.waitForTimeout(300); await shot(page, '2');
      await button(page, 'Tiếp tục').click(); await page.getByRole('radio', { name: 'Có', exact: true }).click({ trial: true }); await page.waitForTimeout(500); await shot(page, '3');
      await page.getByRole('radio', { name: 'Không' }).click(); await page.waitForTimeout(300); await shot(page, '4');
      // Except on the desk, the window also loses 300 pixels of height while the field has the
      // focus, much as when a keyboard opens. The small screen goes from 568 to 268, and is
      // restored before the next question.
      await button(page, 'Tiếp tục').click(); await page.getByPlaceholder('Góp ý').fill('Thêm bài về du lịch nhé'); await page.waitForTimeout(500); await shot(page, '5'); if (name !== 'desk') { const v = page.viewportSize()!; await page.getByPlaceholder('Góp ý').click(); await page.setViewportSize({ width: v.width, height: v.height - 300 }); await page.waitForTimeout(500); await shot(page, '5k'); await page.setViewportSize(v); await page.waitForTimeout(300); }
      await button(page, 'Tiếp tục').click(); await page.getByText('Đang tìm việc').click({ trial: true }); await page.waitForTimeout(500); await shot(page, '6');
      // The last question has no press on a continue button. The picture after the wait shows what
      // follows the choice by itself.
      await page.getByText('Đang tìm việc').click(); await page.waitForTimeout(2500); await shot(page, '7');
    });
    test('marquee ' + name, async ({ page, server, study }) => {
      await server.answerWith('communicate/lesson_learn_summary', { username: 'Lan', done_lesson_number: 1, total_lesson_number: 2, situation_lesson: { lesson_id: 9, title: 'Làm quen' }, popup: { type: 'ONBOARD_OPTIMIZATION_RATTING_APP', data: { title: 'Hơn 1 triệu người Việt đang học cùng The Lumora', subtitle: 'Bạn thấy app thế nào? Một lời đánh giá giúp chúng mình rất nhiều.', user_rating, button_left: 'Để sau', button_right: 'Đánh giá' } } });
      await study.open([plainStep]);
      await nextQuestion(page).click();
      await expect(button(page, 'Để sau')).toBeEnabled();
      // The two pictures are six seconds apart, so they show the rows at different moments of
      // their movement.
      await shot(page, 'm1'); await page.waitForTimeout(6000); await shot(page, 'm2');
      await button(page, 'Đánh giá').click(); await page.waitForTimeout(1500); await shot(page, 'm3');
    });
  });
}
