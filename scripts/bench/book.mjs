import {
  drawingTime,
  inTurns,
  load,
  median,
  openAsGuest,
  openBrowser,
  serveApp,
  slowDown,
} from './measuring.mjs';

const { writeStore } = load('./e2e/test.ts');

const OPENINGS = 7;
/** The loader stays this long after the answer, whatever the book. */
const REST_MS = 500;
const SECTION = 100;

/** A book of so many words, all of them new, in sections as long as a level's. */
const bookOf = (length) => ({
  new_vocab: Array.from({ length: Math.ceil(length / SECTION) }, (_, section) => ({
    title: `Level ${section + 1}`,
    data: Array.from({ length: Math.min(SECTION, length) }, (_, index) => {
      const word_id = section * SECTION + index + 1;
      return { word_id, word: `word ${word_id}`, meaning: `từ ${word_id}` };
    }),
  })),
  practice_vocab: [],
  close_memorize_vocab: [],
  memorize_vocab: [],
});

/** Notes in the page when the first word of the book is drawn. */
function watchForWord() {
  const look = () => {
    if (document.body?.innerText.includes('word 1\n')) window.drawnAt = performance.now();
    else requestAnimationFrame(look);
  };
  look();
}

/** Milliseconds from the server's answer to the first rows, the loader's rest aside. */
async function opening(browser, address, length) {
  const { context, page, server, inspector } = await openAsGuest(browser, address, {});
  const token = `book-${length}-${Date.now()}`;
  const { id } = await server.addLearner(token, {});
  await writeStore(page, { user: { access_token: token, profile: { id } } });
  await server.answerWith('/personal/word_statistic', bookOf(length));
  // A banner is the shortest way to the book.
  await server.answerWith('/campaign/1', {
    id: 1,
    type: 'ROUTE',
    is_open: true,
    title: 'Kho từ',
    router_button_tab: 'VOCABULARY_BOOK_SCREEN',
    banner_url: '/no-picture.png',
  });
  await page.goto('/');
  const way = page.getByRole('button', { name: 'Xem ngay' });
  await way.waitFor();
  await slowDown(inspector);
  await page.evaluate(watchForWord);
  await way.click();
  const wait = await drawingTime(page, '/personal/word_statistic');
  await context.close();
  return wait - REST_MS;
}

/** What a vocabulary book of 3,000 words costs, beside one of 30. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const [long, short] = await inTurns(
    OPENINGS,
    () => opening(browser, address, 3000),
    () => opening(browser, address, 30),
  );
  return {
    'Book of 30 words, ms to its first rows': median(short),
    // It should stay under 1.5 times the one before.
    'Book of 3,000 words, ms to its first rows': median(long),
  };
}
