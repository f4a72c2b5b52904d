/*
 * Takes a guest through an introduction made of several screens, then through the result and back
 * home. The lesson consists of this one step, so its final button also ends the lesson and
 * requests the summary. The test counts those requests to show that neither taps nor a double
 * click end the lesson too early or twice.
 */
import type { IntroductionStep } from '../../src/features/lessons/structure-lessons/step';
import { setClock } from '../fast-clock';
import { expect, SUMMARY, test } from '../lessons';
import { learnTab, placeAtRest } from '../test';

const introduction: IntroductionStep = {
  type: 'LEARN_INSTRUCTION_STRUCTURE',
  data: {
    text_1_screen_1: ['Bạn muốn gọi _một ly trà_'],
    text_screen_2: 'Hãy dùng cấu trúc này',
    word_highlight: '_(b)Would you mind_ + _(g)giving me_ + _something to drink_',
    word_vi_highlight: '_(b)Bạn có phiền_ + _(g)đưa cho tôi_ + _thứ gì đó để uống không_',
    text_1_screen_3: [
      'Bạn có phiền đưa cho tôi một ly trà nóng không đường không?',
      '_(b)Would you mind_ _(g)giving me_ a cup of hot tea without sugar?',
    ],
    text_2_screen_3: [
      'Bạn có phiền đưa cho tôi một chai nước thật lạnh không?',
      '_(b)Would you mind_ _(g)giving me_ a bottle of really cold water?',
    ],
    text_2_screen_4: 'Giờ mình cùng luyện tập nhé!',
  },
};

test.use({ viewport: { width: 360, height: 640 } });

test('a guest taps through a long introduction on a small phone, and finishes the lesson', async ({
  page,
  server,
  lessons,
}) => {
  // Two structures are returned although the lesson has one step. The number 2 in the result
  // further down comes from this list.
  await server.answerWith(SUMMARY, [
    { word_vi: 'Nhờ ai đó', word_highlight: introduction.data?.word_highlight },
    { word_vi: 'Câu đơn', word_highlight: '_(b)S_ + _(g)V_' },
  ]);
  await lessons.openStructures([[introduction]]);
  await setClock(page, 'real');
  const leave = page.getByRole('button', { name: 'Làm luôn, sợ gì!' });

  /**
   * Taps forward until the text is shown. It taps where the final button will appear, to check that no tap
   * presses that button by mistake.
   */
  const tapUntilShown = (text: string) =>
    expect(async () => {
      const line = page.getByText(text);
      // A text can already be in the page while its part is still `inert`, so finding it is not
      // enough. It counts as shown once no element around it is inert.
      const isShown = () => line.evaluate((element) => !element.closest('[inert]'));
      if (!(await isShown())) await page.touchscreen.tap(180, 575);
      // Fails while the text is not there yet, and toPass then repeats the whole block after 100
      // ms, with another tap if needed.
      expect(await isShown()).toBe(true);
    }).toPass({ intervals: [100] });

  await tapUntilShown('really cold water');
  const last = await placeAtRest(page.getByText('một chai nước thật lạnh'));
  // The long sentences have to fit within the screen of 360 by 640, first in height and then in
  // width.
  expect(last.y + last.height).toBeLessThan(640);
  const chip = await placeAtRest(page.getByText('something to drink'));
  expect(chip.x + chip.width).toBeLessThan(360);

  await tapUntilShown('Giờ mình cùng luyện tập nhé!');
  await expect(leave).toBeVisible();
  // The button is now visible where the taps were made, and still no summary was requested, so
  // none of the taps pressed it.
  expect(await server.received(SUMMARY)).toEqual([]);
  await page.getByRole('button', { name: 'Xem lại phần trước' }).click();
  await expect(leave).toBeHidden();
  await page.getByRole('button', { name: 'Xem tiếp' }).click();
  await leave.dblclick();
  await setClock(page, 'fast');

  const goOn = page.getByRole('button', { name: 'Tiếp tục' });
  await expect(goOn).toBeVisible();
  await expect(page.getByText('Bạn đã thu nạp thêm được 2 cấu trúc mới')).toBeVisible();
  // One request in spite of the double click on the final button.
  expect(await server.received(SUMMARY)).toHaveLength(1);
  // Back must not leave the result: 'Tiếp tục' can still be pressed afterwards and leads home.
  await page.goBack();
  await goOn.click();
  await expect(learnTab(page)).toBeVisible();
});
