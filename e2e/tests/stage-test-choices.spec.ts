/*
 * Runs stage tests made of multiple-choice questions through the app and checks what is saved,
 * what is shown afterwards and how recordings behave. The questions share the same three answers,
 * apart from one that uses pictures, so a single loop can answer many types. The first test
 * returns the saved records to the app as the result, which lets it check the look back against
 * the learner's own choices. The other two are about the limit on listening and about sound that
 * must stop in time.
 */
import type { TestQuestion } from '../../src/features/tests/stage-test/records';
import { setClock } from '../fast-clock';
import { listen } from '../open-lines';
import { expect, question, RESULT, SAVE, test } from '../stage-test';
import { button } from '../test';
import { watchToasts } from '../toasts';

const audio = '/media/voices/a.mp3';
/**
 * Only "tea" is right. The tests press "tea" for a score of 1 and "rain" for a score of 0.
 */
const answers = ['tea', 'rain', 'bus'].map((answer) => ({ answer, is_correct: answer === 'tea' }));
/**
 * The right picture comes first. The buttons of pictures are named by number, so "Hình 1" is
 * pressed in place of a word.
 */
const pictures = ['book', 'bus', 'boss', 'busy'].map((name) => ({
  answer: `/media/scenes/${name}.webp`,
  is_correct: name === 'book',
}));
const asked = { question: 'What do you drink?', audio, answers };

test('a learner answers every type of multiple-choice question, and looks back at the answers', async ({
  page,
  server,
  stageTest,
}) => {
  // The ids follow the order in which the questions appear across the three sections, so `place`
  // in the loops below is also the id. Places 1 to 11 take one word, 12 takes a picture and 13
  // takes several words.
  await stageTest.open({
    vocabulary: [
      question('vocabulary_translate', 1, asked),
      question('vocabulary_picking_word', 2, asked),
      question('vocabulary_picking_sentence', 3, asked),
      question('listening_summary_1', 4, asked),
    ],
    listening: [
      question('speaking_advance', 5, asked),
      question('listening_2', 6, asked),
      question('listening_5', 7, asked),
      question('listening_7', 8, asked),
      question('listening_8', 9, asked),
      question('listening_summary_2', 10, asked),
    ],
    make_sentence: [
      question('make_sentence_choose_meaning', 11, asked),
      question('make_sentence_choose_image', 12, { answers: pictures }),
      question('make_sentence_choose_multiple', 13, asked),
    ],
  });
  const next = button(page, 'Câu tiếp theo');
  for (let place = 1; place <= 11; place++) {
    // Every second answer is wrong.
    await button(page, place % 2 ? 'tea' : 'rain').click();
    await next.click();
  }
  await button(page, 'Hình 1').click();
  await next.click();
  for (const { answer } of answers) await button(page, answer).click();
  // There are 13 questions but only 12 saves, because the last answer isn't sent until "Hoàn
  // thành" is pressed.
  await expect.poll(stageTest.saves).toHaveLength(12);
  const saved = await stageTest.saves();
  // Odd places were answered with "tea" and even ones with "rain", so the scores alternate from 1.
  // The picture question at place 12 is left out of this comparison.
  expect(saved.slice(0, 11).map(({ score }) => score)).toEqual([1, 0, 1, 0, 1, 0, 1, 0, 1, 0, 1]);

  // The records go back under one section whatever section they came from, so that "Câu tiếp theo"
  // leads through all twelve in the order they were saved.
  const vocabulary = saved.map(({ data }) => data as TestQuestion);
  await server.answerWith(RESULT, { module: { vocabulary }, total_score: 60 });
  await button(page, 'Hoàn thành').click();
  await button(page, 'Xem chi tiết').click({ timeout: 20_000 });
  for (let place = 1; place <= 11; place++) {
    await expect(button(page, 'tea: đúng')).toBeVisible();
    // The right answer is marked at every place, but a wrong one only where the learner chose it:
    // "rain" is marked at place 2 and not at place 1.
    await expect(button(page, 'rain: sai')).toHaveCount(place % 2 ? 0 : 1);
    await next.click();
  }
  await expect(button(page, /^Hình \d: đúng$/)).toBeVisible();
});

test('a recording can be played twice, and a question can be answered even if its recording is missing', async ({
  page,
  stageTest,
}) => {
  // Watching starts before the test is opened. The same array fills up as messages appear, so
  // polling it sees the later ones.
  const toasts = await watchToasts(page);
  await stageTest.open({
    listening: [
      question('listening_5', 1, asked),
      question('listening_5', 2, { ...asked, audio: '/media/no-such-file.mp3' }),
      question('listening_7', 3, asked),
    ],
  });
  const play = button(page, 'Nghe câu hỏi');
  await play.click();
  await expect.poll(() => toasts).toContain('Bạn còn 1 lần nghe');
  await play.click();
  await expect(page.getByText('Số lần nghe lại đã hết')).toBeVisible();
  await expect(play).toBeDisabled();
  await button(page, 'tea').click();
  await button(page, 'Câu tiếp theo').click();

  await expect(page.getByText('Bạn có 2 lần nghe')).toBeVisible();
  // Three presses are one more than the two plays allowed. The button must still be enabled
  // afterwards, because a recording that can't be played mustn't use up a play.
  for (const _ of [1, 2, 3]) await play.click();
  await expect.poll(() => toasts.at(-1)).toMatch(/gặp chút vấn đề/);
  await expect(play).toBeEnabled();
  await button(page, 'tea').click();
  await button(page, 'Câu tiếp theo').click();

  // This type of question names its button differently, but the limit of two plays is the same.
  for (const _ of [1, 2]) await button(page, 'Phát').click();
  await expect(button(page, 'Phát')).toBeDisabled();
});

test('a recording stops when the learner submits an answer, even while the last answer is still being saved', async ({
  page,
  server,
  stageTest,
}) => {
  // Listening has to begin before the app plays anything. The list has one entry while a recording
  // plays and is empty once it has stopped.
  const openLines = await listen(page);
  const weekend = { ...asked, audio: '/media/weekend.mp3' };
  await stageTest.open({
    listening: [question('listening_5', 1, weekend), question('speaking_advance', 2, weekend)],
  });
  // The waits below are compared with each other in real seconds: 3 for the sound to stop, 6 for a
  // save and 15 for the recording.
  await setClock(page, 'real');
  // No `times` is given, so the delay holds for both saves. In the second round the sound must
  // stop within 3 seconds while the reply takes 6, so stopping can't depend on the reply. The
  // loading sign at the end confirms that the save is still under way.
  await server.answer(SAVE, { delay: 6000, body: { status: 200, data: {} } });
  for (const next of ['Câu tiếp theo', 'Hoàn thành']) {
    await button(page, 'Nghe câu hỏi').click();
    await expect.poll(openLines).toHaveLength(1);
    await button(page, 'tea').click();
    await button(page, next).click();
    // The recording lasts 15 seconds, so it hasn't just come to its end.
    await expect.poll(openLines, { timeout: 3000 }).toEqual([]);
  }
  await expect(page.getByLabel('Đang tải')).toBeVisible();
});
