import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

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
  await page.waitForFunction('window.drawnAt');
  const wait = await page.evaluate(() => {
    const answer = performance
      .getEntriesByType('resource')
      .find(({ name }) => name.includes('/personal/word_statistic'));
    return window.drawnAt - answer.responseEnd;
  });
  await context.close();
  return wait - REST_MS;
}

/** What a vocabulary book of 3,000 words costs, beside one of 30. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const long = [];
  const short = [];
  // In turns, so that whatever else the machine does weighs on both alike. The first turn warms up.
  for (let turn = 0; turn <= OPENINGS; turn++) {
    const waits = [await opening(browser, address, 3000), await opening(browser, address, 30)];
    if (!turn) continue;
    long.push(waits[0]);
    short.push(waits[1]);
  }
  return {
    'Book of 30 words, ms to its first rows': median(short),
    // It should stay under 1.5 times the one before.
    'Book of 3,000 words, ms to its first rows': median(long),
  };
}
