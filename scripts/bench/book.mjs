import { firstRows } from './first-rows.mjs';
import { inTurns, median, openBrowser, serveApp } from './measuring.mjs';

const OPENINGS = 7;
/** How long the loading screen stays after the server's reply, whatever the size of the book. */
const REST_MS = 500;
const SECTION = 100;

/** A vocabulary book with this many words, all of them new, in sections of up to 100 words. */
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

/** Milliseconds from the server's reply to the first rows, without the extra time of the loading screen. */
async function opening(browser, address, length) {
  const time = await firstRows(browser, address, {
    route: 'VOCABULARY_BOOK_SCREEN',
    path: '/personal/word_statistic',
    reply: bookOf(length),
    text: 'word 1',
  });
  return time - REST_MS;
}

/** Compares opening a vocabulary book of 3,000 words with opening one of 30. */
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
    // This should stay under 1.5 times the figure before it.
    'Book of 3,000 words, ms to its first rows': median(long),
  };
}
