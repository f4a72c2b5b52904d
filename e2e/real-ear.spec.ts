/*
 * Plays a known voice to the microphone and checks that the app accepts it for the matching text
 * and turns it down for another. The same question is put to word lessons, live scoring, stage
 * tests, study lessons, dubbing and a talk with the tutor. A hook sets the voice to "hello"; tests
 * that need other words change it just before they record. Scoring takes time, so results are
 * polled for up to 20 seconds.
 */
import type { Page } from '@playwright/test';

import type { LessonData } from '../src/features/study/study-lessons/records';
import { openDub } from './dub-mission';
import { exercise, expect, standsAt, test } from './lessons';
import { letHear, say } from './let-hear';
import { choice, question, test as stageTest } from './stage-test';
import { LESSON, test as studyTest } from './study';
import { button, changeReply } from './test';

/**
 * The lowest passing score. It is compared with "at least", so 75 passes and 74 doesn't.
 */
const PASS = 75;

test.use({ permissions: ['microphone'], pageClock: 'real' });

test.beforeEach(({ page }) => letHear(page, 'hello'));

test.beforeEach(({ server }) => server.askForRealEar());

/**
 * Takes the score from the visible element whose whole text is digits, so "82" gives 82. Hidden
 * numbers are filtered out, because two matches would make the locator fail.
 */
async function shownScore(page: Page) {
  const score = page.getByText(/^\d+$/).filter({ visible: true });
  await expect(score).toBeVisible({ timeout: 20_000 });
  return Number(await score.textContent());
}

test('in a word lesson, a spoken "hello" passes if the word is "hello", and fails if it is "goodbye"', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith('/learnfeed/level/save-learning-deepl', {});
  await lessons.openWords(
    ['hello', 'goodbye'].map((word, word_id) => [
      exercise('LEARN_SPEAKING_WORD', { word_id: word_id + 1, word, description: 'Nói từ sau' }),
    ]),
  );
  await button(page, 'Ghi âm').click();
  // Reads the score again until it is high enough, so a first reading that is too low isn't final.
  await expect.poll(() => shownScore(page), { timeout: 20_000 }).toBeGreaterThanOrEqual(PASS);

  await button(page, 'Tiếp tục').click();
  await standsAt(page, 2);
  // The microphone still gives "hello", but the second step asks for "goodbye".
  await button(page, 'Ghi âm').click();
  // The step shows no score for a take that is far off, but reports it to the server.
  await expect.poll(() => server.received('POST /pronounce'), { timeout: 20_000 }).toHaveLength(2);
  // Skips the first report, which belongs to the "hello" step. `response_speech` is JSON inside a
  // string, so it has to be parsed separately.
  const [, wrong] = await server.received('POST /pronounce');
  const { text_refs, total_score } = JSON.parse(String(wrong?.body.response_speech));
  expect(text_refs).toBe('goodbye');
  expect(total_score).toBeLessThan(0.5);
  await expect(button(page, 'Tiếp tục')).toBeHidden();
});

// The voice is "hello" in both cases and only the text differs, so a score that ignored the text
// would fail one of them.
for (const [text, passes] of [
  ['hello', true],
  ['goodbye', false],
] as const) {
  test(`in live scoring, a spoken "hello" ${passes ? 'passes' : 'fails'} if the text is "${text}"`, async ({
    page,
    server,
  }) => {
    await page.goto('/NETWORK_LOGGER_SCREEN?widget=SpeechRecognitionWave');
    await page.getByPlaceholder('Câu cần nói').fill(text);
    await page.getByRole('button', { name: 'Nói' }).click();
    // Each chunk is 32 ms long. After 50 chunks, or 1.6 seconds, the word has ended.
    await expect.poll(async () => (await server.turns())[0]?.chunks ?? 0).toBeGreaterThan(50);
    await page.getByRole('button', { name: 'Dừng' }).click();
    // Compares two booleans, so one line serves both cases: for "goodbye", a score of 40 gives
    // false, which equals `passes`.
    expect((await shownScore(page)) >= PASS).toBe(passes);
  });
}

stageTest(
  'in a stage test, a spoken question accepts only its own word',
  async ({ page, stageTest: tests }) => {
    // Both questions ask for "brother". The voices differ, so one answer is right and the other
    // wrong.
    const spoken = (id: number) => question('speaking_normal', id, { word: 'brother' });
    await tests.open({ speaking: [spoken(1), spoken(2), choice(3)] });
    for (const voice of ['brother', 'kitchen']) {
      await letHear(page, voice);
      await button(page, 'Ghi âm').click();
      await button(page, 'Câu tiếp theo').click({ timeout: 20_000 });
    }
    // Expects exactly two saves in the order of the voices: "brother" is right, "kitchen" is
    // wrong.
    await expect
      .poll(tests.saves)
      .toMatchObject([{ data: { content_status: 'Đúng' } }, { data: { content_status: 'Sai' } }]);
  },
);

studyTest(
  'in a study lesson, a phrase is passed only by saying that phrase',
  async ({ page, server, study }) => {
    // Triples the timeout of this test.
    studyTest.slow();
    // Removes all steps except the phrases from the lesson that the app receives.
    await changeReply(page, `**${LESSON}?*`, ({ lesson_details = [] }: LessonData) => ({
      lesson_details: lesson_details.filter(({ type }) => type === 'FLEXIBLE_PHRASE'),
    }));
    await study.openRoad({ lessons: [101], hasOutlines: false });
    await button(page, /^(Bắt đầu học|Học tiếp)$/).click();

    const answers = () => server.received('/learn_lesson_detail_response_speech');
    for (const [index, voice] of ['close-the-door', 'where-do-you-come-from'].entries()) {
      // In the second round, this also shows that the wrong phrase from the first round hasn't
      // unlocked the next step.
      await expect(button(page, 'Next')).toBeHidden();
      await say(page, voice);
      // Waits for one report after the first phrase and two after the second, so the next voice
      // doesn't start before the previous take has been judged.
      await expect.poll(answers, { timeout: 20_000 }).toHaveLength(index + 1);
    }

    await expect(button(page, 'Next')).toBeVisible();
    expect((await answers()).map(({ body }) => body)).toMatchObject([
      { is_right_answer: false },
      { is_right_answer: true, message: 'where do you come from?' },
    ]);
  },
);

test('while dubbing, a line turns green only if the learner has said that line', async ({
  page,
  server,
  signIn,
}) => {
  const { token } = await signIn();
  await openDub(page, server, token, [
    ['Hello!', 600, 3600],
    ['Goodbye!', 3600, 6600],
  ]);
  await button(page, 'Bắt đầu').click({ timeout: 20_000 });
  await button(page, 'Tôi hiểu rồi').click();
  // The voice stays "hello" for both lines, so the first must turn green and the second red.
  for (const [line, color] of [
    ['Hello!', 'rgba(0, 132, 70, 0.8)'],
    ['Goodbye!', 'rgba(231, 59, 48, 0.8)'],
  ] as const) {
    await button(page, 'Ghi âm').click();
    await expect(page.getByText(line)).toHaveCSS('color', color, { timeout: 20_000 });
    await button(page, 'Câu tiếp theo').click();
  }
});

test('the tutor understands what the learner says in a talk', async ({ page, signIn }) => {
  // The waits alone may add up to 90 seconds: three of 20 for the spoken lines and one of 30 for
  // the result.
  test.setTimeout(120_000);
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, /Gọi đồ uống với Nora/).click();
  await button(page, 'Bắt đầu').click();

  for (const [voice, text] of [
    ['can-i-have-an-iced-latte-please', 'Can I have an iced latte, please?'],
    ['just-a-little-sugar-please', 'Just a little sugar, please.'],
    ['to-go-please-thank-you', 'To go, please. Thank you!'],
  ] as const) {
    await say(page, voice, 'lines/woman');
    // The whole sentence must match, so a partly understood line doesn't count.
    await expect(page.getByText(text, { exact: true })).toBeVisible({ timeout: 20_000 });
  }
  await button(page, 'Xem kết quả').click({ timeout: 30_000 });
  await button(page, 'Tiếp tục').click();
  // The outline screen beneath this one shows percentages, too.
  const score = page.getByText(/^\d+%$/).last();
  // `parseInt` drops the percent sign, so "82%" gives 82. Missing text gives NaN, which fails the
  // comparison and makes the poll try again.
  await expect
    .poll(async () => parseInt((await score.textContent()) ?? '', 10), { timeout: 20_000 })
    .toBeGreaterThanOrEqual(PASS);
});
