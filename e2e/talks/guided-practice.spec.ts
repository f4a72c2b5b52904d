/*
 * Tests the large view of the pictures in a guided talk, using real mouse movements. Positions and
 * sizes are measured once a picture has come to rest, because swipes and zooming are animated. The
 * test goes from swiping to zooming to pulling a picture down, then closes the view with the
 * keyboard and stops the lesson.
 */
import type { Page } from '@playwright/test';

import { expect, step, test } from '../study';
import { button, placeAtRest } from '../test';

/** Drags with the mouse, from the middle of the right edge. */
async function drag(page: Page, by: { x?: number; y?: number }) {
  const { width, height } = page.viewportSize()!;
  const [x, y] = [width - 20, height / 2];
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Ten small moves make the page see a gradual drag instead of one jump.
  await page.mouse.move(x + (by.x ?? 0), y + (by.y ?? 0), { steps: 10 });
  await page.mouse.up();
}

test('a learner swipes through the pictures of a talk, zooms in, and closes them by pulling one down', async ({
  page,
  server,
  study,
}) => {
  const images = ['home', 'town', 'people'].map((name) => `/media/pictures/intro-${name}.png`);
  await server.answerWith('/practice_reflex/conversation', {
    conversation_id: 5,
    messages: [{ type: 'IMAGE', content: { images } }],
  });
  const steps = [step('PRACTICE_INTRO', { title: 'Luyện phản xạ' }), step('PRACTICE_REFLEX')];
  await study.open(steps, { isGuided: true });
  await button(page, 'Bắt đầu').click();

  // The same picture also stands in the talk itself, so the last match is the one in the large
  // view.
  const shown = (name: string) => page.locator(`img[src$="intro-${name}.png"]`).last();
  // The picture in front is the one whose left edge is at 0. Its neighbours lie beside it.
  const isInFront = (name: string) =>
    expect.poll(async () => (await placeAtRest(shown(name))).x).toBe(0);
  const close = button(page, 'Đóng');

  await button(page, 'Xem hình lớn').nth(1).click();
  await isInFront('town');
  await drag(page, { x: -300 });
  await isInFront('people');

  const width = async () => (await placeAtRest(shown('people'))).width;
  const { width: whole, height } = page.viewportSize()!;
  const tapTwice = () => page.mouse.dblclick(whole / 2, height / 2, { delay: 30 });
  await tapTwice();
  // Zooming triples the width: a screen 400 wide gives a picture of 1200.
  await expect.poll(width).toBe(3 * whole);
  // While zoomed in, dragging only moves the picture.
  await drag(page, { y: 200 });
  await expect(close).toBeVisible();
  await tapTwice();
  await expect.poll(width).toBe(whole);

  // After a short pull, the picture returns to its place.
  await drag(page, { y: 50 });
  await expect(close).toBeVisible();
  // A pull of 200 pixels closes the view at normal size, though the same pull didn't while zoomed
  // in.
  await drag(page, { y: 200 });
  await expect(close).toBeHidden();

  await button(page, 'Xem hình lớn').first().click();
  await isInFront('home');
  await page.keyboard.press('Escape');
  await expect(close).toBeHidden();
  await button(page, 'Dừng học').click();
  await expect(button(page, 'Bắt đầu học')).toBeVisible();
});
