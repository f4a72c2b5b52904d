import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button, writeStore } = load('./e2e/test.ts');

/** A long talk, with the card of its situation. */
const ROWS = 60;
const TURNS = 7;
/** Milliseconds that the tutor takes for an answer. */
const THINKING = 1000;

/** Notes when each of the learner's sentences has been drawn. */
function watchBubbles() {
  window.bubbles = [];
  let count = 0;
  new MutationObserver(() => {
    if (!document.body?.textContent.includes(`Sentence ${count + 1}.`)) return;
    count += 1;
    const upload = performance
      .getEntriesByType('resource')
      .findLast(({ name }) => name.includes('/chat_audio'));
    // What is queued ahead of all else within a frame runs when that frame has been drawn.
    const note = () => window.bubbles.push(performance.now() - upload.responseEnd);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }).observe(document, { subtree: true, childList: true, characterData: true });
  performance.setResourceTimingBufferSize(10_000);
}

/** How soon a learner reads what they have said, in a talk that has gone on for a while. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, server, inspector } = await openAsGuest(browser, address, { road: 'GIAO_TIEP' });
  const { id } = await server.addLearner('bench', {});
  await writeStore(page, { user: { access_token: 'bench', profile: { id } } });

  const messages = Array.from({ length: ROWS - 1 }, (_, row) => ({ content: `Message ${row}` }));
  await server.answerWith('POST /ai_conversation', { conversation_id: 1, messages });
  const data = { messages: [{ content: 'And then?' }] };
  await server.answer('/chat', { delay: THINKING, body: { status: 200, data } });
  await server.answerWith('/suggest', {});
  await page.addInitScript(watchBubbles);
  await page.goto(address);
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await page.getByRole('button', { name: /Nora/ }).click();
  await button(page, 'Bắt đầu').click();
  console.log('Waiting for a long talk (about half a minute) …');
  await page.getByText(messages.at(-1).content).waitFor({ timeout: ROWS * 1000 });

  await slowDown(inspector);
  for (let turn = 1; turn <= TURNS; turn++) {
    await server.answerWith('/chat_audio', { content: `Sentence ${turn}.`, user_message_id: turn });
    await button(page, 'Ghi âm').click();
    await button(page, 'Dừng ghi âm').click();
    await page.waitForFunction((count) => window.bubbles.length === count, turn);
  }
  const times = await page.evaluate('window.bubbles');
  return {
    // On a slow processor. The usual one should stay under 100.
    'Reply to the learner’s bubble, ms': median(times),
    'The same at its slowest, ms': Math.max(...times),
  };
}
