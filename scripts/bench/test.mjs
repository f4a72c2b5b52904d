import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');
const { question, SAVE, swapMission, TEST } = load('./e2e/stage-test.ts');

/** What the learner touches before "Câu tiếp theo", by the kind of question. */
const KINDS = {
  vocabulary_translate: { answers: [{ answer: 'đúng', is_correct: true }, { answer: 'sai' }] },
  vocabulary_arrange_letter: { answers: ['đúng'], question_vi: '', true_answer: 'đúng' },
  vocabulary_arrange_word: { answers: ['đúng'], true_answer: 'đúng' },
  listening_4: { title: 'Nghe', answers: ['đúng'] },
  make_sentence_choose_meaning: { answers: [{ answer: 'đúng', is_correct: true }] },
};
const ROUNDS = 3;
/** Milliseconds for which nobody answers sooner. Meanwhile the next question is drawn ahead. */
const THOUGHT = 1500;

const nameOf = (place) => `Câu số ${place}.`;

const questions = Array.from({ length: ROUNDS }, () => Object.entries(KINDS))
  .flat()
  .map(([code, data], place) => question(code, place, { ...data, question: `${nameOf(place)} _` }));

/** Notes how long after a press the next question has been drawn: the line above moves with it. */
function watchQuestions() {
  let pressedAt;
  document.addEventListener('click', ({ timeStamp }) => (pressedAt = timeStamp), true);
  new MutationObserver(() => {
    const since = pressedAt;
    const note = () => (window.moveTime = performance.now() - since);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }).observe(document, { subtree: true, attributeFilter: ['aria-valuenow'] });
}

/** How soon the next question of a stage's test is there, while the answer is still being saved. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const { page, server, inspector } = await openAsGuest(browser, address, {
    road: 'TU_VUNG',
    level: 1,
  });
  await server.answerWith(`GET ${TEST}`, { vocabulary: questions, turn_play: 1 });
  await server.answer(SAVE, { delay: 600_000 });
  await swapMission(page);
  await page.addInitScript(watchQuestions);
  await page.goto(address);
  await page.getByText('Bắt đầu ngay').click();
  await button(page, 'Bắt đầu').click();
  await page.getByText('Bạn đã sẵn sàng chưa?').waitFor();
  await button(page, 'Bắt đầu').click();
  await page.getByText(nameOf(0)).waitFor();
  await slowDown(inspector);

  const times = [];
  for (let place = 1; place < questions.length; place++) {
    await page.waitForTimeout(THOUGHT);
    await page.evaluate('window.moveTime = undefined');
    await button(page, 'đúng').first().click();
    await button(page, 'Câu tiếp theo').click();
    times.push(await (await page.waitForFunction('window.moveTime')).jsonValue());
  }
  // The first round loads and warms up. On a slow processor it should stay under 100.
  const warm = times.slice(Object.keys(KINDS).length);
  return {
    'Press to the next question, ms': { Median: median(warm), Slowest: Math.max(...warm) },
  };
}
