import { load, median, openAsGuest, openBrowser, serveApp, slowDown } from './measuring.mjs';

const { button } = load('./e2e/test.ts');

const TURNS = 3;
/** The ring takes 2.2 s for each of its five rows. */
const FILLING_MS = 11_000;

const question = (type, answer) => ({
  type,
  data: { answers: [{ answer, submit_answer: type, display_object: ['AGE'] }] },
});
const questions = [question('AGE', 'Sinh viên'), question('MOTIVATION', 'Du lịch')];
const personalized_texts = [1, 2, 3, 4, 5].map((row) => ({ text: `Bước ${row}` }));

/** Frames a second while a newcomer's learning path is put together. */
async function building(browser, address) {
  const { context, page, server, inspector } = await openAsGuest(browser, address, {});
  await server.onboard('questions');
  await server.answerWith('GET /onboarding', questions);
  await server.answerWith('POST /onboarding', { title: 'Lộ trình', personalized_texts });
  await page.goto(address);
  await button(page, 'Bắt đầu ngay').click();
  await button(page, 'Sinh viên').click();
  await page.getByText('Du lịch').click();
  await slowDown(inspector);
  await button(page, 'Tiếp tục').click();
  await page.getByText('1%', { exact: true }).waitFor();
  const rate = await page.evaluate(async (time) => {
    const nextFrame = () => new Promise(requestAnimationFrame);
    const startedAt = await nextFrame();
    let frames = 0;
    let now = startedAt;
    for (; now < startedAt + time; frames++) now = await nextFrame();
    return (frames * 1000) / (now - startedAt);
  }, FILLING_MS);
  await context.close();
  return rate;
}

/** How smoothly the ring fills while five rows are ticked off. */
export async function measure() {
  const address = await serveApp();
  const browser = await openBrowser();
  const rates = [];
  for (let turn = 0; turn < TURNS; turn++) rates.push(await building(browser, address));
  // On a slow processor. It should stay above 55.
  return { 'Ring with five rows, frames a second': median(rates) };
}
