import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';

const missed = {
  answer_tips: ['"Admire" là ngưỡng mộ.'],
  answer_feedbacks: [
    { answer_feedback: 'ngưỡng mộ', is_true_answer: true },
    { answer_feedback: 'giống' },
  ],
};
const ANSWERS = [
  { answer: 'I admire her', is_true_answer: true },
  { answer: 'I admire she', tip: missed },
  { answer: 'I am admire her', tip: missed },
];

test('the four types of questions accept one answer each, and are saved without a verdict', async ({
  page,
  study,
  baseURL,
}) => {
  const picture = (name: string) => `${baseURL}/media/pictures/topic-${name}.png`;
  await study.open([
    step('CHOOSE_ANSWER_QNA', {
      messages: [{ message_owner: 'lumora', content_en: 'Who is she?', audio: '/none.mp3' }],
      answers: ANSWERS,
    }),
    step('TRANSLATE_VA', {
      sentence: 'Tôi <b>ngưỡng mộ cô ấy</b>.',
      audio: '/none.mp3',
      answers: ANSWERS,
    }),
    step('PICK_IMAGE', {
      sentence_en: 'A day at the beach.',
      sentence_vi: 'Một ngày ở biển.',
      images: [{ image: picture('beach'), is_true_image: true }, { image: picture('taxi') }],
    }),
    step('CODE_SWITCH_CHOOSE_MEANING', {
      media: picture('beach'),
      sentence: '<b>I admire her</b>.',
      answers: ANSWERS,
    }),
    plainStep,
  ]);

  await button(page, 'Nghe Who is she?').click();
  await expect(page.getByRole('alert')).toBeVisible();
  await button(page, 'I admire her').click();

  await expect(page.getByText('ngưỡng mộ cô ấy')).toBeVisible();
  await button(page, 'I admire she').click();
  await expect(button(page, 'I admire her: đúng')).toBeDisabled();

  await expect(page.getByText('A day at the beach.')).toBeVisible();
  await button(page, 'Tranh 1').click();
  await expect(page.getByText('Một ngày ở biển.')).toHaveCSS('opacity', '1');

  await button(page, 'I admire she').click();
  await expect(page.getByText('Sai rồi!')).toBeVisible();
  await expect(button(page, 'I admire her: đúng')).toBeDisabled();
  await expect(page.getByText('"Admire" là ngưỡng mộ.')).toBeVisible();
  await button(page, 'giống').click();
  await expect(button(page, 'ngưỡng mộ: đúng')).toBeDisabled();

  await expect(nextQuestion(page)).toBeVisible();
  await expect
    .poll(async () =>
      (await study.saves()).map((save) => [save.lesson_detail_id, save.is_correct_at_first_try]),
    )
    .toEqual([1, 2, 3, 4].map((id) => [id, undefined]));
});

test.describe(() => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('on a small phone, the last of many long answers can be pressed, and the verdict is in view', async ({
    page,
    study,
    baseURL,
  }) => {
    const long = ['grandmother', 'grandfather', 'neighbour', 'teacher', 'brother'].map((who) => ({
      answer: `I admire my ${who} the most because of all that they have done for our family.`,
      is_true_answer: who === 'teacher',
    }));
    await study.open([
      step('CODE_SWITCH_CHOOSE_MEANING', {
        media: `${baseURL}/media/weekend.mp4`,
        title: 'Cụm <b>in đậm</b> nghĩa là gì?',
        sentence: 'Who is the person that <b>you admire the most</b> in your whole life?',
        answers: long,
      }),
      plainStep,
    ]);
    const last = button(page, /^I admire/).last();
    await last.click();
    await expect(last).toBeInViewport({ ratio: 0.99 });
    await expect(page.getByText(/^(Sai rồi|Tuyệt vời)!$/)).toBeInViewport({ ratio: 1 });
    await expect(nextQuestion(page)).toBeVisible();
  });
});

test('a question pauses while the learner is asked whether to stop', async ({ page, study }) => {
  // The question waits up to seven seconds for this recording, which never loads. This wait must pause.
  await page.route('**/late.mp3', () => {});
  await study.open([
    step('TRANSLATE_VA', {
      sentence: 'Tôi ngưỡng mộ cô ấy.',
      audio: '/late.mp3',
      answers: ANSWERS,
    }),
    plainStep,
  ]);
  await setClock(page, 'real');
  await button(page, 'I admire she').click();
  await button(page, 'Dừng học').click();
  await expect(button(page, 'Học tiếp')).toBeVisible();
  await page.waitForTimeout(7000);
  await button(page, 'Học tiếp').click();
  await expect(button(page, 'Học tiếp')).toBeHidden();
  await expect(nextQuestion(page)).toBeHidden();
  await expect(button(page, 'I admire her: đúng')).toBeVisible();
  await expect(nextQuestion(page)).toBeVisible({ timeout: 10_000 });
});
