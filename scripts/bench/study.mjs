import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');
const { voiceFile } = load('./e2e/voice.ts');
const { playLesson } = load('./e2e/whole-study.ts');

/** The first two lessons of these topics hold steps of every feature, in changing order. */
const TOPICS = [1, 2];

const letters = [...'hello'].map((letter) => ({ letter, score: 0.9, phones: [] }));
const GOOD_TAKE = { success: true, total_score: 0.9, result: [{ score: 0.9, letters }] };

/**
 * Notes how long after each hand-over the next step has been drawn. A step hands over in the task
 * that posts its save: that task began with a press, a timer or the end of a sound.
 */
function watchHandOvers() {
  let taskBegan = 0;
  const begin = () => (taskBegan = performance.now());
  for (const type of ['click', 'ended']) addEventListener(type, begin, true);
  const { setTimeout: wait, fetch: send } = window;
  window.setTimeout = (run, ...rest) => wait((...values) => (begin(), run(...values)), ...rest);

  window.handOvers = [];
  window.fetch = (url, options) => {
    // The outline and the free talk post saves of their own, without this count.
    if (`${options?.body}`.includes('consecutive_correct')) window.handOvers.push(taskBegan);
    return send(url, options);
  };

  window.framesDrawn = [];
  new MutationObserver((changes) => {
    if (!changes.some(({ target }) => target.dataset?.testid === 'study-step')) return;
    // A message that is sent within a frame arrives when that frame has been drawn.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => window.framesDrawn.push(performance.now());
    requestAnimationFrame(() => port2.postMessage(null));
  }).observe(document, { subtree: true, childList: true });
}

/** Each move of a lesson, with its milliseconds. The last step's leads to no step. */
async function movesOf(page, server) {
  const { lesson_details: steps } = await playLesson(page, server, button(page, 'Học cơ bản'));
  const [handOvers, frames] = await page.evaluate('[handOvers.splice(0), framesDrawn.splice(0)]');
  return steps.slice(1).map(({ type }, index) => ({
    type,
    time: frames.find((drawn) => drawn > handOvers[index]) - handOvers[index],
  }));
}

async function playTopic(browser, address, topic) {
  const place = { road: 'GIAO_TIEP', topic };
  const { context, page, server, inspector } = await openAsGuest(browser, address, place);
  // On the real clock, the hum of a take that ends by itself is too long for any word.
  await server.answerCheck(GOOD_TAKE, { times: undefined });
  await page.addInitScript(watchHandOvers);
  await page.route(/\/communicate\/topics\?/, async (route) => {
    const json = await (await route.fetch()).json();
    await route.fulfill({ json: { ...json, data: { ...json.data, popups: [] } } });
  });
  await page.goto(address);
  await button(page, 'Bắt đầu ngay').click();
  await button(page, /^(Bắt đầu học|Học tiếp)$/).click();
  await slowDown(inspector);
  const moves = await movesOf(page, server);
  await button(page, 'Học bài tiếp theo').click();
  moves.push(...(await movesOf(page, server)));
  await context.close();
  return moves;
}

/** How fast a study lesson goes from one step to the next. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser(voiceFile);
  console.log('Playing lessons (about four minutes) …');
  const moves = [];
  for (const topic of TOPICS) moves.push(...(await playTopic(browser, address, topic)));
  const slowest = moves.reduce((a, b) => (b.time > a.time ? b : a));
  return {
    // On a slow processor. The usual one should stay under 100.
    'Hand-over to next step, ms': median(moves.map(({ time }) => time)),
    [`The same at its slowest (${slowest.type}), ms`]: slowest.time,
  };
}
