/*
 * Checks the ratings that are shown between a lesson and its summary, both moving and with reduced
 * motion. The openRatings fixture brings the learner there, and placesAt freezes the moving rows
 * so that positions can be measured exactly.
 */
import type { Page } from '@playwright/test';

import type { RatingMarqueeData } from '../../src/features/feedback/ratings/marquee/records';
import { expect, nextQuestion, plainStep, test as base } from '../study';
import { button } from '../test';

const ratings: RatingMarqueeData = {
  title: 'Người học nói gì về app?',
  user_rating: ['Minh Anh', 'Quốc Bảo', 'Thu Hà'].map((title) => ({ title, rating: 5 })),
  button_left: 'Để sau',
  button_right: 'Đánh giá',
};

const test = base.extend<{ openRatings: () => Promise<void> }>({
  /** Ends a lesson after which other learners' ratings of the app are shown. */
  openRatings: async ({ page, server, study }, provide) => {
    // The fixture hands over a function, so a test chooses when the lesson ends. The server's
    // answer is set first, because the summary is requested with the popup in it.
    await provide(async () => {
      await server.answerWith('/communicate/lesson_learn_summary', {
        username: 'Lan',
        popup: { type: 'ONBOARD_OPTIMIZATION_RATTING_APP', data: ratings },
      });
      await study.open([plainStep]);
      await nextQuestion(page).click();
      await expect(button(page, 'Để sau')).toBeEnabled();
    });
  },
});

/**
 * Stops the rows of ratings, which move in an endless loop, at `part` (0 to 1) of the loop. Returns the left
 * edges of the named cards.
 */
const placesAt = (page: Page, part: number, names: string[]) =>
  page.evaluate(
    ([part, names]) => {
      for (const lap of document.getAnimations()) {
        const { duration, iterations } = lap.effect!.getComputedTiming();
        // Endless animations are the rows. Others, such as a screen's entrance, run on
        // undisturbed.
        if (iterations !== Infinity) continue;
        lap.pause();
        lap.currentTime = Number(duration) * part;
      }
      // Takes the innermost elements with a matching name and measures their parents, the cards. A
      // repeated card gives one edge for each copy.
      return [...document.querySelectorAll('*')]
        .filter(({ children, textContent }) => !children.length && names.includes(textContent!))
        .map((title) => title.parentElement!.getBoundingClientRect().x)
        .sort((a, b) => a - b);
    },
    [part, names] as const,
  );

test('the ratings pass by without a gap or a jump, and lead to the summary', async ({
  page,
  openRatings,
}) => {
  await openRatings();
  for (const row of [['Minh Anh', 'Quốc Bảo'], ['Thu Hà']]) {
    // At exactly 1 the loop would already be back at its start, so 0.9999 stands for its end.
    for (const part of [0, 0.5, 0.9999]) {
      const places = await placesAt(page, part, row);
      const strides = places.slice(1).map((x, index) => x - places[index]!);
      // A card is 187 pixels wide with a gap of 16, so neighbours are 203 apart, give or take half
      // a pixel.
      strides.forEach((stride) => expect(stride).toBeCloseTo(187 + 16, 0));
      expect(places[0]).toBeLessThanOrEqual(0);
      // The cards must reach across the screen's 375 pixels. With edges at 0 and 203, the last
      // card and its gap end at 406, which is enough.
      expect(places.at(-1)! + 187 + 16).toBeGreaterThanOrEqual(375);
      // Where the loop begins and ends, a card must be exactly at the screen's edge. Otherwise the row would
      // jump.
      if (part !== 0.5) expect(Math.min(...places.map(Math.abs))).toBeLessThan(1);
    }
  }

  await button(page, 'Đánh giá').dblclick();
  await expect(page.getByText('Chúc mừng Lan')).toBeVisible();
});

test.describe('with reduced motion', () => {
  test.use({ contextOptions: { reducedMotion: 'reduce' } });

  test('the ratings stand still, and the learner can drag them', async ({ page, openRatings }) => {
    await openRatings();
    const last = page.getByText('Quốc Bảo', { exact: true }).locator('..');
    // Without motion the card must appear once, with no copies to fill a loop.
    await expect(last).toHaveCount(1);
    await expect(last).not.toBeInViewport({ ratio: 1 });
    const { x, y } = (await last.boundingBox())!;
    await page.mouse.move(x + 20, y + 20);
    await page.mouse.down();
    // Drags 170 pixels to the left, from 20 inside the card to 150 before its old edge. The steps
    // send moves in between, as a real drag does.
    await page.mouse.move(x - 150, y + 20, { steps: 5 });
    await page.mouse.up();
    await expect(last).toBeInViewport({ ratio: 1 });
    await button(page, 'Để sau').click();
    await expect(page.getByText('Chúc mừng Lan')).toBeVisible();
  });
});
