import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');

const PASSAGES = 10;
const WORDS = 100;
const TURNS = 9;

const passage = (place) => ({
  script_en: Array.from({ length: WORDS }, (_, word) =>
    word % 7 ? `word${place}x${word}` : 'the',
  ).join(' '),
  script_vi: 'Một đoạn truyện.',
});

/** Records how long it takes from a tap on a word until the bubble with its translation has been drawn. */
function watchBubble() {
  let tappedAt;
  document.addEventListener('pointerdown', ({ timeStamp }) => (tappedAt = timeStamp), true);
  new MutationObserver(() => {
    if (!tappedAt || !document.querySelector('[data-testid=translation]')) return;
    const since = tappedAt;
    tappedAt = undefined;
    const note = () => (window.bubbleTime = performance.now() - since);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }).observe(document, { subtree: true, childList: true });
}

/** Measures how soon the translation of a tapped word appears in a long story. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, server, inspector } = await openAsGuest(browser, address, {});
  const scripts = Array.from({ length: PASSAGES }, (_, place) => passage(place));
  await server.answerWith('/story/10', { scripts });
  await page.addInitScript(watchBubble);
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await page.getByRole('tab', { name: 'Gym' }).click();
  await button(page, /^Truyện ngắn/).click();
  await button(page, /lượt thích$/)
    .first()
    .click();
  await page.getByText('word0x1', { exact: true }).waitFor();
  await slowDown(inspector);

  const times = [];
  for (let turn = 1; turn <= TURNS; turn++) {
    // Alternates between a word that occurs only once in the story and one that occurs often.
    const word = page.getByText(turn % 2 ? `word0x${7 * turn + 1}` : 'the', { exact: true });
    await word.first().click();
    times.push(await (await page.waitForFunction('window.bubbleTime')).jsonValue());
    await page.evaluate('window.bubbleTime = undefined');
    await page.getByTestId('translation').waitFor({ state: 'detached' });
  }
  // Measured on a slowed-down processor. This should stay under 100.
  return { [`Tap to bubble in a story of ${PASSAGES * WORDS} words, ms`]: median(times) };
}
