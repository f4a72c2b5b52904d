/*
 * Plays one lesson of ten steps, one of each listening type, and compares what the app saves with
 * the expected scores. A helper builds the server's data for each step, and the test answers some
 * steps wrongly on purpose so that the scores differ. From the second step on, it waits for the
 * step's place in the lesson before it touches an answer, because button names return from step to
 * step.
 */
import type { Page } from '@playwright/test';

import type { StepListen } from '../../src/constants/listening-codes';
import { expect, standsAt, test } from '../lessons';
import { button, placeAtRest } from '../test';

const audio = '/media/voices/hello.mp3';

/**
 * Turns the texts into numbered fields: ['you', 'two'] gives answer_text_1 'you' and answer_text_2
 * 'two'. The right answers come first, and step 3 lists its sentences in the right order. The
 * fields in `more` are spread last, so they replace defaults such as the audio.
 */
const step = (type_learn: StepListen, question: string, answers: string[], more = {}) => ({
  id: type_learn,
  type_learn,
  data: {
    title: type_learn,
    question,
    audio,
    tips: 'Nghe kỹ nhé',
    ...Object.fromEntries(answers.map((text, place) => [`answer_text_${place + 1}`, text])),
    ...more,
  },
});

/**
 * The query sets this audio apart, so its request can be held back without delaying the audio of
 * other steps.
 */
const PICTURES = {
  audio: `${audio}?slow`,
  answer_image_1: '/media/pictures/gym-words.png',
  answer_image_2: '/media/pictures/gym-sets.png',
  answer_image_3: '/media/pictures/gym-sounds.png',
  answer_image_4: '/media/pictures/gym-videos.png',
};

const LESSON = [
  step('NGHE_HIEU_1', 'Cái gì?', ['book', 'bag', 'ear', 'film'], PICTURES),
  step('NGHE_HIEU_2', 'Chào ai?', ['Lan', 'Nam', 'Hoa', 'Minh']),
  step('NGHE_HIEU_3', '', ['She wakes up.', 'She gets up.', 'She eats.', 'She leaves.']),
  step('NGHE_HIEU_4', 'Bye _, bye _.', ['now', 'now', 'then']),
  step('NGHE_HIEU_5', 'Good _.', ['morning', 'warning']),
  step('NGHE_HIEU_6', 'Khi nào?', ['Buổi sáng', 'Buổi tối']),
  step('NGHE_HIEU_7', 'See _.', ['you', 'two']),
  step('NGHE_HIEU_8', 'Họ _chào_ thế nào?', ['Thân mật', 'Trang trọng']),
  step('SUMMARY_1', 'Họ ở đâu?', ['Ở nhà', 'Ở trường', 'Ở chợ', 'Ở ga']),
  step('SUMMARY_2', 'Họ là ai?', ['Bạn bè', 'Người lạ']),
];

const answer = (page: Page, name: string) => page.getByRole('radio', { name });

/**
 * Drags straight up or down: x stays 30 pixels inside the row's left edge, and the pointer ends at
 * the middle of the target row.
 */
async function drag(page: Page, text: string, to: string) {
  const row = (name: string) => placeAtRest(button(page, name));
  const [from, target] = [await row(text), await row(to)];
  await page.mouse.move(from.x + 30, from.y + from.height / 2);
  await page.mouse.down();
  await page.mouse.move(from.x + 30, target.y + target.height / 2, { steps: 5 });
  await page.mouse.up();
}

/** The texts of the rows, from top to bottom. */
async function rowsOf(page: Page, texts: string[]) {
  const places = await Promise.all(texts.map((text) => placeAtRest(button(page, text))));
  return texts.toSorted((a, b) => places[texts.indexOf(a)]!.y - places[texts.indexOf(b)]!.y);
}

test('the learner plays a lesson with all ten types of steps, and each result is saved', async ({
  page,
  server,
  lessons,
}) => {
  await server.answerWith('/learnfeed/level/learn-extend', {
    lesson_id: 5,
    stage_id: 1,
    turn_play: 7,
    lesson_data: LESSON,
  });
  await server.answerWith('/gym/course/listening/lesson-detail', {});
  await server.answerWith('/gym/course/listening/lesson/lesson-complete', { score: 80 });
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  // The first audio doesn't load until `letGo` is called, which keeps the answers locked during
  // the checks below.
  await page.route(/\?slow$/, (route) => held.then(() => route.continue()));
  await lessons.openMission('nghe_hieu');

  // The answers are locked until the audio has been played.
  const picture = button(page, /^Hình \d$/).filter({ has: page.locator('img[src*="gym-words"]') });
  await expect(picture).toBeDisabled();
  const { x, y } = await placeAtRest(picture);
  // A click on the locator would wait until the picture is enabled, so this taps the bare
  // coordinates instead.
  await page.touchscreen.tap(x + 20, y + 20);
  await expect(page.getByText('Nghe hết đã bạn ơi')).toBeVisible();
  letGo();
  await picture.click();

  await standsAt(page, 2);
  await button(page, 'Lan').click();

  await standsAt(page, 3);
  const right = ['She wakes up.', 'She gets up.', 'She eats.', 'She leaves.'];
  // Sorts from the top down. The rows are read again in each round, because a drag also shifts
  // other rows.
  for (const [place, text] of right.entries()) {
    const there = (await rowsOf(page, right))[place]!;
    if (there !== text) await drag(page, text, there);
  }
  await button(page, 'Kiểm tra').click();
  await expect(page.getByLabel(/^She .*: đúng$/)).toHaveCount(4);
  await button(page, 'Câu tiếp theo').click();

  await standsAt(page, 4);
  // Makes "Bye then, bye now", where only the second word is right. Needing a second check lowers
  // the score of this step to 70.
  for (const word of ['then', 'now']) await button(page, word).last().click();
  await button(page, 'Kiểm tra').click();
  await button(page, 'then: sai').click();
  // This is the other "now" in the word bank.
  await page.getByRole('button', { name: 'now', exact: true, disabled: false }).last().click();
  await button(page, 'Kiểm tra').click();
  await button(page, 'Tiếp tục').click();

  // Answers the step at `place`, then presses the `onward` buttons in turn. Without any, the step
  // stays open after the check, as step 10 needs for its explanation.
  async function check(place: number, text: string, ...onward: string[]) {
    await standsAt(page, place);
    await answer(page, text).click();
    await button(page, 'Kiểm tra').click();
    for (const name of onward) await button(page, name).last().click();
  }
  await check(5, 'morning', 'Tiếp tục');
  await check(6, 'Buổi sáng', 'Tiếp tục');
  // This is the wrong word, for a score of 0.
  await check(7, 'two', 'Câu tiếp theo');
  // The new step has to be on screen first. The button awaited next also counts as hidden when it
  // doesn't exist, so the wait could otherwise end during the step before.
  await expect(page.getByRole('heading', { name: 'NGHE_HIEU_8' })).toBeVisible();
  const hearOut = () => expect(button(page, 'Tua')).toBeHidden();
  await hearOut();
  await check(8, 'Thân mật', 'Câu tiếp theo');

  await standsAt(page, 9);
  // Tries the three wrong answers, so this step is saved with 0.
  for (const text of ['Ở trường', 'Ở chợ', 'Ở ga', 'Hoàn thành']) await button(page, text).click();

  await standsAt(page, 10);
  await hearOut();
  await check(10, 'Bạn bè');
  await expect(page.getByRole('heading', { name: 'Giải thích' })).toBeInViewport();
  await button(page, 'Hoàn thành').last().click();

  const FINISH = '/gym/course/listening/lesson/lesson-complete';
  await expect.poll(() => server.received(FINISH)).toHaveLength(1);
  const [finish] = await server.received(FINISH);
  expect(finish!.body).toMatchObject({ turn_play: 7, consecutive_correct_answers: 2 });
  const saves = await server.received('/gym/course/listening/lesson-detail');
  // One save per step, in lesson order: arrays only match at equal length, so a repeated save
  // would fail here too.
  expect(saves.map(({ body }) => body)).toMatchObject(
    [100, 100, 100, 70, 100, 100, 0, 100, 0, 100].map((score, place) => ({
      score,
      type_learn: LESSON[place]!.type_learn,
      course_stage_lesson_id: 5,
    })),
  );
});
