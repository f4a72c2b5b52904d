import { firstRows } from './first-rows.mjs';
import { inTurns, median, openBrowser, serveApp } from './measuring.mjs';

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

/** Milliseconds from the server's answer to the first rows, the loader's rest aside. */
async function opening(browser, address, length) {
  const time = await firstRows(browser, address, {
    route: 'VOCABULARY_BOOK_SCREEN',
    path: '/personal/word_statistic',
    reply: bookOf(length),
    text: 'word 1',
  });
  return time - REST_MS;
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
