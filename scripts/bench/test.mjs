import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { openStart } = load('./e2e/placement-test.ts');
const { question, SAVE, swapMission, TEST } = load('./e2e/stage-test.ts');
const { button, writeStore } = load('./e2e/test.ts');

/** Some kinds of questions in the stage test. Each has an answer "đúng" to press before "Câu tiếp theo". */
const STAGE_KINDS = {
  vocabulary_translate: { answers: [{ answer: 'đúng', is_correct: true }, { answer: 'sai' }] },
  vocabulary_arrange_letter: { answers: ['đúng'], question_vi: '', true_answer: 'đúng' },
  vocabulary_arrange_word: { answers: ['đúng'], true_answer: 'đúng' },
  listening_4: { title: 'Nghe', answers: ['đúng'] },
  make_sentence_choose_meaning: { answers: [{ answer: 'đúng', is_correct: true }] },
};
/**
 * Some kinds of questions in the placement test. None of them is spoken, because speaking takes its own
 * time.
 */
const PLACEMENT_KINDS = ['knowledge1', 'listening1', 'knowledge3', 'knowledge2', 'listening2'];
const ROUNDS = 3;
/**
 * Milliseconds before each answer, because no learner answers sooner. Meanwhile the app prepares the next
 * question.
 */
const THOUGHT = 1500;

const nameOf = (place) => `Câu số ${place}.`;

const rounds = (kinds) => Array.from({ length: ROUNDS }, () => kinds).flat();

/**
 * Records how long it takes from a press until the next question has been drawn. The progress bar changes
 * together with the question.
 */
function watchQuestions() {
  let pressedAt;
  document.addEventListener('click', ({ timeStamp }) => (pressedAt = timeStamp), true);
  new MutationObserver(() => {
    const since = pressedAt;
    const note = () => (window.moveTime = performance.now() - since);
    requestAnimationFrame(() => scheduler.postTask(note, { priority: 'user-blocking' }));
  }).observe(document, { subtree: true, attributeFilter: ['aria-valuenow'] });
}

/** Opens a stage test. Returns the number of its questions, as `openPlacementTest` does. */
async function openStageTest(page, server) {
  const questions = rounds(Object.entries(STAGE_KINDS)).map(([code, data], place) =>
    question(code, place, { ...data, question: `${nameOf(place)} _` }),
  );
  await server.answerWith(`GET ${TEST}`, { vocabulary: questions, turn_play: 1 });
  await server.answer(SAVE, { delay: 600_000 });
  await swapMission(page);
  await page.goto('/');
  await page.getByText('Bắt đầu ngay').click();
  await button(page, 'Bắt đầu').click();
  await page.getByText('Bạn đã sẵn sàng chưa?').waitFor();
  await button(page, 'Bắt đầu').click();
  return questions.length;
}

async function openPlacementTest(page, server) {
  const questions = rounds(PLACEMENT_KINDS).map((type, question_id) => ({
    question_id,
    type,
    description: nameOf(question_id),
    question: `${'_'.repeat(14)}.`,
    answer_obfuscate: ['đúng'],
    answer_right: ['đúng'],
  }));
  const token = `test-${Date.now()}`;
  const { id } = await server.addLearner(token, {});
  await writeStore(page, { user: { access_token: token, profile: { id } } });
  await server.answer('/aptitude-test/save-result', { delay: 600_000 });
  const none = { grammar: [], listening: [], pronunciation: [], advance: [] };
  await openStart(page, server, { vocabulary: questions, ...none });
  await button(page, 'Bắt đầu').click();
  return questions.length;
}

/** Milliseconds from each press to the next question, while the answers are still being saved. */
async function movesOf(browser, address, open) {
  const place = { road: 'TU_VUNG', level: 1 };
  const { context, page, server, inspector } = await openAsGuest(browser, address, place);
  await page.addInitScript(watchQuestions);
  const count = await open(page, server);
  await button(page, 'Câu tiếp theo').waitFor();
  await slowDown(inspector);

  const times = [];
  for (let at = 1; at < count; at++) {
    await page.waitForTimeout(THOUGHT);
    await page.evaluate('window.moveTime = undefined');
    await button(page, 'đúng').first().click();
    await button(page, 'Câu tiếp theo').click();
    times.push(await (await page.waitForFunction('window.moveTime')).jsonValue());
  }
  await context.close();
  // The first round isn't counted, because it loads and warms up.
  const warm = times.slice(count / ROUNDS);
  return { Median: median(warm), Slowest: Math.max(...warm) };
}

/**
 * Measures how soon a test shows its next question, on a slowed-down processor. This should stay under 100
 * ms.
 */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const stage = await movesOf(browser, address, openStageTest);
  const placement = await movesOf(browser, address, openPlacementTest);
  return {
    'Press to the next question of a stage test, ms': stage,
    'The same in the placement test': placement,
  };
}
