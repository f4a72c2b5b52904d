import { held, load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button, writeStore } = load('./e2e/test.ts');
const { voiceFile } = load('./e2e/voice.ts');

/** The number of rows in a long talk. The first row is the card of the situation, or a guide. */
const ROWS = 60;
const messages = Array.from({ length: ROWS - 1 }, (_, row) => ({ content: `Message ${row}` }));
const TURNS = 7;
const ANSWER = 'I like green tea';
/** Milliseconds that the tutor takes to answer. */
const THINKING = 1000;

const TALKS = 10;
/** The tutor's replies when a learner orders a drink. */
const REPLIES = ['Sure! One iced latte.', 'No problem.', 'Have a lovely day!'];

/**
 * Records how long it takes from the server's reply until each of the learner's sentences has been drawn.
 */
function watchBubbles() {
  window.bubbles = [];
  let count = 0;
  new MutationObserver(() => {
    if (!document.body?.textContent.includes(`Sentence ${count + 1}.`)) return;
    count += 1;
    const upload = performance
      .getEntriesByType('resource')
      .findLast(({ name }) => name.includes('/chat_audio'));
    // A task with this priority runs as soon as the frame has been drawn, before anything else.
    const note = () => window.bubbles.push(performance.now() - upload.responseEnd);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }).observe(document, { subtree: true, childList: true, characterData: true });
  performance.setResourceTimingBufferSize(10_000);
}

/** Records how long it takes from each press of a key until the letter has been drawn. */
function watchLetters() {
  window.letters = [];
  const watch = ({ timeStamp }) => {
    const note = () => window.letters.push(performance.now() - timeStamp);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  };
  document.addEventListener('keydown', watch, { capture: true });
}

async function openAsLearner(browser, address) {
  const phone = await openAsGuest(browser, address, { road: 'GIAO_TIEP' });
  const { id } = await phone.server.addLearner('bench', {});
  await writeStore(phone.page, { user: { access_token: 'bench', profile: { id } } });
  return phone;
}

async function waitForTalk(page) {
  console.log('Waiting for a long talk (about half a minute) …');
  await page.getByText(messages.at(-1).content).waitFor({ timeout: ROWS * 1000 });
}

/** Measures how soon learners can read what they have said, when a talk is already long. */
async function timeBubbles(browser, address) {
  const { page, server, inspector } = await openAsLearner(browser, address);
  await server.answerWith('POST /ai_conversation', { conversation_id: 1, messages });
  const data = { messages: [{ content: 'And then?' }] };
  await server.answer('/chat', { delay: THINKING, body: { status: 200, data } });
  await server.answerWith('/suggest', {});
  await page.addInitScript(watchBubbles);
  await page.goto(address);
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await page.getByRole('button', { name: /Nora/ }).click();
  await button(page, 'Bắt đầu').click();
  await waitForTalk(page);

  await slowDown(inspector);
  for (let turn = 1; turn <= TURNS; turn++) {
    await server.answerWith('/chat_audio', { content: `Sentence ${turn}.`, user_message_id: turn });
    await button(page, 'Ghi âm').click();
    await button(page, 'Dừng ghi âm').click();
    await page.waitForFunction((count) => window.bubbles.length === count, turn);
  }
  return page.evaluate('window.bubbles');
}

/** Measures how soon a typed letter appears, when a talk is already long. */
async function timeLetters(browser, address) {
  const { page, server, inspector } = await openAsLearner(browser, address);
  await server.answerWith('/campaign/1', {
    id: 1,
    type: 'ROUTE',
    is_open: true,
    title: 'Ôn tập',
    router_button_tab: 'PRACTICE_GPT_TAB',
    banner_url: '/no-picture.png',
  });
  await server.answerWith('/practice_structure/conversation', {
    conversation_id: 1,
    practice_topic_message: 'Guide',
    messages,
  });
  await page.addInitScript(watchLetters);
  await page.goto(address);
  await button(page, 'Xem ngay').click();
  await waitForTalk(page);

  await button(page, 'Trả lời bằng bàn phím').click();
  await page.getByRole('textbox').click();
  await slowDown(inspector);
  await page.keyboard.type(ANSWER, { delay: 150 });
  await page.waitForFunction((count) => window.letters.length === count, ANSWER.length);
  return page.evaluate('window.letters');
}

/** The memory that the page uses after the second and the last of several short talks. */
async function memories(browser, address) {
  console.log('Talking (about five minutes) …');
  const { context, page, inspector } = await openAsLearner(browser, address);
  await page.goto(address);
  await page.getByRole('tab', { name: 'Quibo' }).click();
  const figures = [];
  for (let talk = 1; talk <= TALKS; talk++) {
    await page.getByRole('button', { name: /Gọi đồ uống với Nora/ }).click();
    await button(page, 'Bắt đầu').click();
    for (const reply of REPLIES) {
      await button(page, 'Ghi âm').click();
      await button(page, 'Dừng ghi âm').click({ delay: 2000 });
      await page.getByText(reply).waitFor();
    }
    await button(page, 'Xem kết quả').click();
    await button(page, 'Tiếp tục').click();
    await button(page, 'Về màn chính').click();
    await page.getByRole('tab', { name: 'Quibo' }).click({ trial: true });
    if (talk === 2 || talk === TALKS) figures.push(await held(inspector));
  }
  await context.close();
  return figures;
}

export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser(voiceFile);
  const times = await timeBubbles(browser, address);
  const letters = await timeLetters(browser, address);
  const [second, last] = await memories(browser, address);
  return {
    // Measured on a slowed-down processor. The median should stay under 100.
    'Reply to the learner’s bubble, ms': median(times),
    'The same at its slowest, ms': Math.max(...times),
    // Here the median should stay under 50. The first letter takes longer than the others.
    'Key press to the typed letter, ms': median(letters),
    'The slowest letter, ms': Math.max(...letters),
    'Memory after the second talk, MiB': second.data,
    'Memory after the tenth talk, MiB': last.data,
    'Elements after the second talk': second.elements,
    'Elements after the tenth talk': last.elements,
  };
}
