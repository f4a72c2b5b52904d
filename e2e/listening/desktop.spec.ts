/*
 * Checks the layout of a listening question in a wide desktop window whose scrollbars take up
 * room. The server hands out one very long question, the lesson helper opens it, and the resting
 * places of the answers are counted as rows. The count must be two with the app's own scrollbar
 * styles and again with scrollbars forced on.
 */
import { expect, test } from '../lessons';
import { button, placeAtRest } from '../test';
import { speakingBrowser } from '../voice';

// Scrollbars take up space here, as on most desktops.
test.use({
  launchOptions: { ...speakingBrowser, ignoreDefaultArgs: ['--hide-scrollbars'] },
  viewport: { width: 1280, height: 720 },
  isMobile: false,
  hasTouch: false,
});

const ANSWERS = ['Ở nhà', 'Ở trường', 'Ở chợ', 'Ở ga'];

test('four answers are shown in two rows, even if the question makes the page scroll', async ({
  page,
  server,
  lessons,
}) => {
  const data = {
    question: 'Họ ở đâu? '.repeat(40),
    ...Object.fromEntries(ANSWERS.map((text, place) => [`answer_text_${place + 1}`, text])),
  };
  await server.answerWith('/learnfeed/level/learn-extend', {
    lesson_id: 5,
    lesson_data: [{ id: 1, type_learn: 'NGHE_HIEU_2', data }],
  });
  await lessons.openMission('nghe_hieu');

  const rows = async () => {
    const places = await Promise.all(ANSWERS.map((text) => placeAtRest(button(page, text))));
    // Buttons in one row share their y, so the set holds one value per row.
    return new Set(places.map(({ y }) => y)).size;
  };
  expect(await rows()).toBe(2);
  // Some browsers show scrollbars even where the app hides them.
  await page.addStyleTag({ content: '* { scrollbar-width: auto !important; }' });
  expect(await rows()).toBe(2);
});
