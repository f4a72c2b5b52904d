/*
 * Checks how a word lesson runs from step to step: the order of its exercises, stopping it
 * halfway, and loading it after an error. The tests build their exercises from one set of data
 * about "tea", open them through the `lessons` fixture, and read the requests for the summary to
 * see whether the lesson counted as finished.
 */
import type { LearnStepData } from '../../src/features/lessons/word-lessons/exercise';
import { setClock } from '../fast-clock';
import { exercise, expect, LESSON, progressLine, standsAt, SUMMARY, test } from '../lessons';
import { button, learnTab } from '../test';

/** The data of an exercise about "tea". The tests recognise each exercise by its `description`. */
const tea = (description: string, more: LearnStepData = {}): LearnStepData => ({
  word_id: 1,
  word: 'tea',
  meaning_vi: 'trà',
  description,
  sentence: 'I like ___.',
  answers: ['t', 'ea'],
  word_en1: 'tea',
  word_en2: 'milk',
  word_en3: 'egg',
  word_en4: 'rice',
  word_vi1: 'trà',
  word_vi2: 'sữa',
  word_vi3: 'trứng',
  word_vi4: 'cơm',
  ...more,
});

/**
 * Anything in `more` replaces the defaults, because it is spread last. Without an argument, the
 * spread of undefined adds nothing.
 */
const guess = (more?: LearnStepData) =>
  exercise(
    'LEARN_SENTENCE_CODE_SWITCHING_WORD',
    tea('Đoán nghĩa', { sentence: 'Mời tea', ...more }),
  );

test('the exercises of a word come in teaching order, and the progress line goes from 1/5 to 5/5', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith('/save-learning-deepl', {});
  await server.answerWith('/save-practice-deepl', {});
  // The list is deliberately not in the order in which the exercises are met: the guess is fourth
  // here but comes first. It has six entries while the progress line ends at 5, since of the two
  // LEARN_LISTEN_ARRANGE_WORD exercises just 'Ghép từ' is met.
  const word = [
    exercise('LEARN_SPEAKING_WORD_TYPE_MODE', tea('Viết từ')),
    exercise('LEARN_LISTEN_ARRANGE_WORD', tea('Ghép từ')),
    exercise('LEARN_LISTEN_ARRANGE_WORD', tea('Ghép lần nữa')),
    guess(),
    exercise('PRACTICE_WORD', tea('Ôn lại')),
    exercise('LEARN_LISTEN_VIDEO_WORD', tea('Xem và chọn')),
  ];
  await lessons.openWords([word]);
  await expect(progressLine(page)).toHaveAttribute('aria-valuemax', '5');

  // Has to be called before the step is answered, as the answer moves the lesson on to the next
  // place.
  async function meet(place: number, text: string) {
    await standsAt(page, place);
    await expect(page.getByRole('heading', { name: text })).toBeVisible();
    const width = async () => (await page.getByTestId('global-line-fill').boundingBox())?.width;
    // The full line is 375 pixels wide, so place 1 gives 75, place 2 gives 150 and place 5 gives
    // 375. The width is polled because the comparison is exact and fails for a value read while
    // the line still grows.
    await expect.poll(width).toBe((375 * place) / 5);
  }

  await meet(1, 'Đoán nghĩa');
  await button(page, 'trà').click();
  await meet(2, 'Ghép từ');
  await button(page, 't').click();
  await button(page, 'ea').click();
  await meet(3, 'Viết từ');
  await page.keyboard.type('tea');
  await meet(4, 'Ôn lại');
  await button(page, 'tea').click();
  await meet(5, 'Xem và chọn');
  await button(page, 'tea').click();

  await expect(page.getByText('Các từ bạn đã học xong')).toBeVisible();
  // Polled, since the request may arrive after the result is already on the screen. The array has
  // one element, so a second summary request would fail the test.
  await expect
    .poll(() => server.received(SUMMARY))
    .toMatchObject([
      { query: { turn_play: '7', level_id: '1', consecutive_correct_answers: '4' } },
    ]);
  await expect(page.getByText('Xem và chọn')).toHaveCount(0);
});

test('stopping the lesson while its last step fades out leads home, without a result or sound', async ({
  page,
  server,
  lessons,
  baseURL,
}) => {
  // Collects every audio element that plays the exercise's recording.
  await page.addInitScript(`{
    window.sounds = [];
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      if (this.src.includes('weekend')) sounds.push(this);
      return play.call(this);
    };
  }`);
  // Opened after the init script is added, because such a script only runs in documents that load
  // later. The file name contains 'weekend', which is what the patched `play` looks for.
  await lessons.openWords([[guess({ audio: `${baseURL}/media/weekend.mp3` })]]);
  await setClock(page, 'real');

  // Both clicks happen in one call, so that even a slow machine stops the lesson before the step has faded
  // out.
  const [answer, close] = [button(page, 'trà'), button(page, 'Dừng học')];
  await answer.evaluate(
    (card, icon) => [card, icon].forEach((control) => (control as HTMLElement).click()),
    await close.elementHandle(),
  );
  // Waits until the answer has started the recording. Otherwise the later check that it is paused
  // would have nothing to look at.
  await expect.poll(() => page.evaluate('sounds.length')).toBe(1);
  // Confirms the stop. The close button alone only opens a window that asks about it.
  await button(page, 'Tạm dừng').click();

  await expect(learnTab(page)).toBeVisible();
  await expect(progressLine(page)).toHaveCount(0);
  // Waits longer than the step would have taken to end.
  await page.waitForTimeout(2000);
  // One entry that is paused means two things: the recording was silenced when the lesson closed,
  // and it was not started again during the wait.
  expect(await page.evaluate('sounds.map(({ paused }) => paused)')).toEqual([true]);
  // The summary is requested when a lesson ends, so an empty list shows that the fading step did
  // not finish the lesson after all.
  expect(await server.received(SUMMARY)).toEqual([]);
  await expect(page.getByText('Các từ bạn đã học xong')).toHaveCount(0);
});

test('a lesson that leads on to the learning path can be loaded again after a failure, and Back leaves neither the lesson nor its result', async ({
  page,
  server,
  lessons,
}) => {
  await lessons.swapMission('on_tu', 'lo_trinh');
  await server.answerWith(LESSON, { data_detail: [[[guess()]]] });
  // This answer holds for one request and comes before the lasting one above. The first load
  // fails, and the press on 'Thử lại' gets the exercise.
  await server.answer(LESSON, { httpStatus: 500, body: { status: 500 }, times: 1 });
  await lessons.openMission('hoc_tu');
  await button(page, 'Thử lại').click();
  // Back is pressed while the exercise is open. The click on 'trà' that follows can only succeed
  // if the lesson is still there.
  await page.goBack();
  await button(page, 'trà').click();

  await expect(page.getByText('Kho từ vựng của bạn +1')).toBeVisible();
  // The same check for the result: 'Để sau' can still be pressed after Back, and only that leads
  // home.
  await page.goBack();
  await button(page, 'Để sau').click();
  await expect(learnTab(page)).toBeVisible();
  await expect(progressLine(page)).toHaveCount(0);
});
