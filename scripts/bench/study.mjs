import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');
const { voiceFile } = load('./e2e/voice.ts');
const { playLesson } = load('./e2e/whole-study.ts');

/** The topics to play. Between them, their first two lessons contain every kind of drill. */
const TOPICS = [1, 2];

const letters = [...'hello'].map((letter) => ({ letter, score: 0.9, phones: [] }));
const GOOD_TAKE = { success: true, total_score: 0.9, result: [{ score: 0.9, letters }] };

/**
 * Records when each step ends, and when the next one has been drawn. The app saves a step as soon as a
 * press, a timer or the end of a sound has ended it. So when a save is sent, the time of the latest such
 * event is recorded as the step's end.
 */
function watchHandOvers() {
  let taskBegan = 0;
  const begin = () => (taskBegan = performance.now());
  for (const type of ['click', 'ended']) addEventListener(type, begin, true);
  const { setTimeout: wait, fetch: send } = window;
  window.setTimeout = (run, ...rest) => wait((...values) => (begin(), run(...values)), ...rest);

  window.handOvers = [];
  window.fetch = (url, options) => {
    // Only saves of steps contain this count. The outline and the free talk send other saves.
    if (`${options?.body}`.includes('consecutive_correct')) window.handOvers.push(taskBegan);
    return send(url, options);
  };

  window.framesDrawn = [];
  new MutationObserver((changes) => {
    if (!changes.some(({ target }) => target.dataset?.testid === 'study-step')) return;
    // A message that is sent within a frame arrives once the frame has been drawn.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => window.framesDrawn.push(performance.now());
    requestAnimationFrame(() => port2.postMessage(null));
  }).observe(document, { subtree: true, childList: true });
}

/**
 * Plays a lesson. Returns the type of each step after the first, and the milliseconds that it took to
 * appear.
 */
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
  // Gives every take a good score. Otherwise the local server would guess the score from the take's length,
  // and a take that ends without a press is too long for a word.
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

/** Measures how soon the next step of a study lesson appears. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser(voiceFile);
  console.log('Playing lessons (about four minutes) …');
  const moves = [];
  for (const topic of TOPICS) moves.push(...(await playTopic(browser, address, topic)));
  const slowest = moves.reduce((a, b) => (b.time > a.time ? b : a));
  return {
    // Measured on a slowed-down processor. The median should stay under 100.
    'Hand-over to next step, ms': median(moves.map(({ time }) => time)),
    [`The same at its slowest (${slowest.type}), ms`]: slowest.time,
  };
}
