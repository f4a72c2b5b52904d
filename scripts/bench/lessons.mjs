import { held, load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { playWords } = load('./e2e/whole-lessons.ts');

const LESSONS = 10;

/**
 * Milliseconds for which each type of step shows the answer and fades out. The first pattern that matches
 * counts.
 */
const WAITS = [
  [/CODE_SWITCHING/, 1650],
  [/DRAG_DROP/, 400],
  // These steps fade out without a pause, because the learner ends them by pressing "Tiếp tục".
  [/(SPEAKING_WORD|LEVEL_3)$|GUESSING_SENTENCE|LEVEL_4/, 350],
  // Not measured, because this step also waits for the end of a sound, which takes no fixed time.
  [/GUESSING_IMAGE/, undefined],
  [/./, 2350],
];

/**
 * Records how long it takes from the last press or the last score until the next exercise has been drawn.
 */
function watchAdvances() {
  window.advances = [];
  let pressedAt = 0;
  for (const type of ['click', 'pointerup']) {
    addEventListener(type, ({ timeStamp }) => (pressedAt = timeStamp), true);
  }

  new MutationObserver((changes) => {
    if (!changes.some(({ target }) => target.ariaLabel === 'Tiến trình bài học')) return;
    const score = performance
      .getEntriesByType('resource')
      .findLast(({ name }) => name.includes('/speech?'));
    const answeredAt = Math.max(pressedAt, score?.responseEnd ?? 0);
    // A message that is sent within a frame arrives once the frame has been drawn.
    const { port1, port2 } = new MessageChannel();
    port1.onmessage = () => window.advances.push(performance.now() - answeredAt);
    requestAnimationFrame(() => port2.postMessage(null));
  }).observe(document, { subtree: true, attributeFilter: ['aria-valuenow'] });
  performance.setResourceTimingBufferSize(10_000);
}

const FIRST_LEVEL = { road: 'TU_VUNG', level: 1 };

async function enter(page, address) {
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
}

/** Milliseconds from each answer in the first lesson to the next exercise, without the step's own wait. */
async function advances(browser, address, isTyping) {
  const { context, page, server, inspector } = await openAsGuest(browser, address, FIRST_LEVEL);
  await page.addInitScript(watchAdvances);
  if (isTyping) {
    await server.answerWith('/learn_mode', { current_learn_mode: 'TYPING', mode_index: 1 });
  }
  await enter(page, address);
  await slowDown(inspector);
  const exercises = await playWords(page, server, { isTyping });
  // Skips the first entry: the progress bar also changes when the lesson opens.
  const [, ...times] = await page.evaluate('window.advances');
  await context.close();
  return times.flatMap((time, index) => {
    const [, wait] = WAITS.find(([types]) => types.test(exercises[index].type));
    return wait === undefined ? [] : [time - wait];
  });
}

/**
 * The memory that the page uses after the second and the last of several spoken lessons with one word each.
 */
async function memories(browser, address) {
  const lastWord = { ...FIRST_LEVEL, missions: { 101: 4, 102: 4 } };
  const { context, page, server, inspector } = await openAsGuest(browser, address, lastWord);
  await enter(page, address);
  const figures = [];
  for (let lesson = 1; lesson <= LESSONS; lesson++) {
    await playWords(page, server);
    await page.getByText('Các từ bạn đã học xong').waitFor();
    await server.standAt(lastWord);
    await page.getByRole('button', { name: 'Hoàn thành' }).click();
    await page.getByRole('button', { name: 'Tiếp tục' }).click({ trial: true });
    if (lesson === 2 || lesson === LESSONS) figures.push(await held(inspector));
  }
  await context.close();
  return figures;
}

/**
 * Measures how soon the next exercise of a word lesson follows, both when speaking and when typing, and how
 * much memory several lessons leave behind.
 */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  console.log('Playing lessons (about ten minutes) …');
  const times = [
    ...(await advances(browser, address, false)),
    ...(await advances(browser, address, true)),
  ];
  const [second, last] = await memories(browser, address);
  return {
    // Measured on a slowed-down processor, without the steps' own waits. The median should stay under 100.
    'Answer to next exercise, ms': median(times),
    'The same at its slowest, ms': Math.max(...times),
    'Memory after the second lesson, MiB': second.data,
    'Memory after the tenth lesson, MiB': last.data,
    'Elements after the second lesson': second.elements,
    'Elements after the tenth lesson': last.elements,
  };
}
