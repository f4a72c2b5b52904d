/*
 * Tests of the ways past a step that needs speech when speaking doesn't work. The button for
 * skipping is hidden at first. It appears at once when the learner refuses the microphone, but
 * only after a second failure when the scoring, the recognition or the microphone itself breaks
 * down. One refusal holds for the steps that follow, so the first two tests refuse once and then
 * only skip. The later tests are given permission and cause the failures themselves.
 */
import { expect, nextQuestion, plainStep, step, test } from '../study';
import { button } from '../test';
import { watchToasts } from '../toasts';

test('a learner who refuses the microphone can skip the steps that have to be spoken', async ({
  page,
  server,
  study,
}) => {
  // One set of data serves all the types, so it holds the fields of several of them side by side.
  const said = {
    sentence_en: 'Green tea',
    phrase: 'Green tea',
    word: 'tea',
    hide_sentence: '___',
    messages: ['Gọi trà', 'Cảm ơn'].map((tip) => ({ type: 'text', tip, true_answer: 'Tea.' })),
  };
  const types = ['LEARNING_CARD', 'SPEAKING_PHRASE', 'SPEAKING_WORD', 'GUESSING_IMAGE'];
  types.push('WEAK_CARD', 'LOOP_SENTENCE', 'REFLEX');
  await server.answerWith('/communicate/weak_card_detail', { phrase: 'green tea' });
  await study.open([...types.map((type) => step(type, said)), plainStep]);
  // The locator looks the button up again at each use, so it finds the one of whichever step is
  // open.
  const pass = button(page, 'Bỏ qua');
  // Without a refusal, the step can't be skipped yet.
  await expect(pass).toBeHidden();
  await button(page, 'Ghi âm').click();
  await button(page, 'Không').click();
  // The microphone is not asked for again: the one refusal above has to do for all seven steps.
  // REFLEX has two spoken lines, and one press skips them both.
  for (const [index] of types.entries()) {
    await pass.click();
    // The next step has a button with the same name, so the save is awaited before another press.
    // After the press with index 0, one save is expected.
    await expect.poll(study.saves).toHaveLength(index + 1);
  }
  await expect(nextQuestion(page)).toBeVisible();
  await expect(pass).toBeHidden();
});

/** A question of a listening exercise that has to be answered aloud. */
const asked = (question: string) => ({
  type: 'MIX_LISTEN_SPEAK',
  data: { question, title: 'Trả lời' },
});

test('a learner who refuses the microphone can skip the spoken exercises of guided practice', async ({
  page,
  server,
  study,
}) => {
  const activity = ['How are you?', 'Where are you?'].map(asked);
  await server.answerWith('/practice_reflex/conversation', {
    conversation_id: 5,
    messages: [{ content: { text: 'Tea or coffee?' } }],
  });
  await study.open(
    [
      step('MIX_LISTEN', { activity }),
      step('PRACTICE_REFLEX', { practice_reflex_group_id: 3 }),
      step('PRACTICE_INTRO', { title: 'Luyện nói câu' }),
    ],
    { isGuided: true },
  );
  await button(page, 'Ghi âm').click();
  await button(page, 'Không').click();
  for (const question of ['How are you?', 'Where are you?']) {
    await expect(page.getByText(question)).toBeVisible();
    // The double press may skip one question only. If it skipped two, the second question would
    // not be there for the next round.
    await button(page, 'Bỏ qua').dblclick();
  }
  await button(page, 'Hoàn thành').click();
  await expect(page.getByText('Tea or coffee?')).toBeVisible();
  await button(page, 'Bỏ qua').click();
  await expect(page.getByText('Luyện nói câu')).toBeVisible();
  // The first two steps are saved. The third has only been opened, so it adds nothing.
  await expect.poll(study.saves).toHaveLength(2);
});

test.describe('with a microphone', () => {
  test.use({ permissions: ['microphone'] });

  test('a step can be skipped after its scoring has failed twice', async ({
    page,
    server,
    study,
  }) => {
    // The take is not stopped by hand. The recorder first shows that it is running, and the take
    // is over when it can be started again.
    const speak = async () => {
      await button(page, 'Ghi âm').click();
      await expect(button(page, 'Dừng ghi âm')).toBeVisible();
      await expect(button(page, 'Ghi âm')).toBeEnabled();
    };
    // Just the first two takes fail, so the third is scored as usual.
    await server.answer('/speech', { httpStatus: 500, body: { status: 500 }, times: 2 });
    await study.open([step('SPEAKING_WORD', { word: 'tea' }), plainStep]);
    await speak();
    // One failure is not enough to offer skipping.
    await expect(button(page, 'Bỏ qua')).toBeHidden();
    await speak();
    await expect(button(page, 'Bỏ qua')).toBeVisible();
    // The scoring works again, so the step can no longer be skipped.
    await speak();
    await expect(button(page, 'Bỏ qua')).toBeHidden();
  });

  test('an answer to the tutor can be skipped after two takes without words', async ({
    page,
    server,
    study,
  }) => {
    // Unlike the `speak` of the test above, this one has to stop the take itself.
    const speak = async () => {
      await button(page, 'Ghi âm').click();
      // A press that follows another too quickly is ignored.
      await button(page, 'Dừng ghi âm').click({ delay: 500 });
    };
    const toasts = await watchToasts(page);
    // One take gets an empty text and the other is turned away with status 429, so two different
    // failures have to add up.
    await server.answer('/speak/text_answer', { body: { status: 429, message: 'Hết lượt' } });
    await server.answer('/speak/text_answer', { body: { status: 200, data: '' }, times: 1 });
    await study.open([step('MIX_LISTEN', { activity: [asked('How are you?')] })], {
      isGuided: true,
    });
    await speak();
    // The toasts are joined into one string, so that a part of a message is enough for a match.
    await expect.poll(() => toasts.join()).toContain('Bạn nói nhanh quá');
    await expect(button(page, 'Bỏ qua')).toBeHidden();
    await speak();
    await button(page, 'Bỏ qua').click();
    await expect(button(page, 'Hoàn thành')).toBeVisible();
  });

  // The two steps have different recorders, so both are tested.
  for (const spoken of [step('LEARNING_CARD', { sentence_en: 'Green tea' }), step('ROLE_PLAY')]) {
    test(`${spoken.type} can be skipped after the microphone has failed twice`, async ({
      page,
      server,
      study,
    }) => {
      // Runs before the app's own scripts, so the app never gets hold of the real function.
      await page.addInitScript(() => {
        // Browsers use this error name when a device is allowed but can't be read, so the failure
        // is not taken for a refusal.
        const busy = new DOMException('', 'NotReadableError');
        navigator.mediaDevices.getUserMedia = () => Promise.reject(busy);
      });
      const toasts = await watchToasts(page);
      const messages = [{ type: 'TASK', text: 'Say: Green tea.' }];
      // Only the role play needs this conversation; it is set for both steps to keep the test the
      // same.
      await server.answerWith('/role_play/conversation', { conversation_id: 5, messages });
      await study.open([spoken, plainStep]);
      await button(page, 'Ghi âm').click();
      await expect.poll(() => toasts.join()).toContain('Không bật được micro');
      // One failed start is not enough, so the learner has to try again first.
      await expect(button(page, 'Bỏ qua')).toBeHidden();
      // A press that comes too soon after the last one is ignored, so this one is delayed.
      await button(page, 'Ghi âm').click({ delay: 500 });
      await button(page, 'Bỏ qua').click();
      await expect(nextQuestion(page)).toBeVisible();
    });
  }
});
