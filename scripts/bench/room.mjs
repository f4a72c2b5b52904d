import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { openGame, WORDS } = load('./e2e/club/club.ts');
const { button, writeStore } = load('./e2e/test.ts');
const { CommonColors } = load('./src/theme/colors.ts');

const TURNS = 7;

/** Records the time of each press. */
function watchPresses() {
  window.presses = [];
  const note = ({ timeStamp }) => window.presses.push(performance.timeOrigin + timeStamp);
  document.addEventListener('click', note, { capture: true });
}

/**
 * Records each time that the guesser's card has been drawn in green, which means that the word was guessed.
 */
function watchCard(green) {
  window.greens = [];
  let wasGreen = false;
  const sample = document.createElement('i');
  sample.style.color = green;

  function look() {
    let part = document.elementFromPoint(innerWidth / 2, innerHeight / 3);
    while (part && getComputedStyle(part).backgroundColor !== sample.style.color) {
      part = part.parentElement;
    }
    if (!!part === wasGreen) return;
    wasGreen = !!part;
    const note = () => window.greens.push(performance.timeOrigin + performance.now());
    // A task with this priority runs as soon as the frame has been drawn, before anything else.
    if (part) requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }
  const anywhere = { subtree: true, childList: true, attributeFilter: ['class'] };
  new MutationObserver(look).observe(document.body, anywhere);
}

/** Prepares the pages of two learners who share a speaking club. The pages haven't opened the app yet. */
async function openPair(browser, address) {
  const pair = [await openAsGuest(browser, address, {}), await openAsGuest(browser, address, {})];
  const [{ server }] = pair;
  for (const [place, { page }] of pair.entries()) {
    const token = `bench-${place}`;
    const { id } = await server.addLearner(token, {});
    await writeStore(page, { user: { access_token: token, profile: { id } } });
  }
  return pair;
}

export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const pair = await openPair(browser, address);
  const [{ page: describer, server }, { page: guesser }] = pair;
  await server.setGame({ pre_start: 1, playing: 300 });
  await openGame(describer, guesser, WORDS);
  await button(describer, /^Chính xác/).waitFor();
  await describer.evaluate(watchPresses);
  await guesser.evaluate(watchCard, CommonColors.green);
  for (const { inspector } of pair) await slowDown(inspector);

  const times = [];
  while (times.length < TURNS) {
    const turn = times.length;
    await button(describer, 'Chính xác').click();
    await guesser.waitForFunction((count) => window.greens.length > count, turn);
    const pressedAt = await describer.evaluate((at) => window.presses[at], turn);
    times.push((await guesser.evaluate((at) => window.greens[at], turn)) - pressedAt);
  }
  return {
    // Measured on two slowed-down processors. The median should stay under 200.
    'Press of “Chính xác” to the partner’s green card, ms': median(times),
    'The same at its slowest, ms': Math.max(...times),
  };
}
