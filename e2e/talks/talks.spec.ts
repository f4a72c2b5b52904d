/*
 * Checks talks with the tutor in lessons, from the Quibo tab and in a situation the learner
 * writes, mostly with replies set by each test. One turn takes two requests: TURN receives the
 * recording and returns the heard words with message ids, and ANSWER uses one of these ids to get
 * the tutor's reply. HINT uses another id to fetch a suggested sentence. A reply marked
 * `is_finish_message` ends the talk and leads to its result. Replies have to be set before the app
 * asks for them, and `server.received` shows afterwards what was sent.
 */
import type { Page } from '@playwright/test';

import type { SituationOutline } from '../../src/features/talks/ai-tutor/situations';
import type { BotMessage } from '../../src/features/talks/voice-chat/records';
import { setClock } from '../fast-clock';
import { expect, nextQuestion, plainStep, SAVE, step, test } from '../study';
import { button, type ServerDesk } from '../test';

test.use({ permissions: ['microphone'] });

const OPENING = 'POST /ai_conversation';
const TURN = '/ai_conversation/chat_audio';
const ANSWER = '/ai_conversation/chat';
const HINT = '/ai_conversation/chat/suggest';

/**
 * The common base of the lesson talks; tests spread further fields over it. The WHISPER text is
 * shown after a first failed take and the FINISH text after a second one. The id 31 comes back as
 * the topic id in the turns of the first conversation.
 */
const topic: SituationOutline = {
  id: 31,
  situation: 'Bạn vào quán trà gần nhà.',
  tasks: [{ text: 'Gọi một ly trà' }],
  config: { is_enable_suggest: true, is_enable_summary: true },
  bot_error_response: [
    { type: 'WHISPER', text: ['Mình chưa nghe rõ.'] },
    { type: 'FINISH', text: ['Mình dừng ở đây nhé.'] },
  ],
};

/**
 * A message of the tutor. The address of its recording contains the text, so that requests can be told
 * apart.
 */
const line = (content: string, more: BotMessage = {}): BotMessage => {
  // `test.info()` works only while a test runs, so `line` can't be called at the top of the file.
  // For 'What do you drink?' the address ends in hello.mp3?line=What+do+you+drink%3F, which a
  // route can match without catching the other messages.
  const voice = new URL('/media/voices/hello.mp3', test.info().project.use.baseURL);
  voice.searchParams.set('line', content);
  return { content, audio: voice.href, ...more };
};

/**
 * The ids differ so that each can be traced: 7 must return in the request for the reply, and 8 in
 * the request for the next hint.
 */
const heard = (content: string) => ({
  content,
  user_message_id: 6,
  group_bot_message_id: 7,
  bot_suggest_message_id: 8,
});

/**
 * An exact match also respects upper and lower case. That is how a test notices that the heard 'i
 * like tea' is shown as 'I like tea'.
 */
const text = (page: Page, words: string) => page.getByText(words, { exact: true });
const record = (page: Page) => button(page, 'Ghi âm');

/**
 * Speaks a short turn and leaves the clock as the test has set it. The wait for the enabled button
 * keeps a turn from starting while the app can't take one yet.
 */
async function say(page: Page) {
  await expect(record(page)).toBeEnabled();
  await record(page).click();
  // A press that follows another too quickly is ignored.
  await button(page, 'Dừng ghi âm').click({ delay: 400 });
}

/**
 * Lists the message ids that the requests to a path carried. They come from the query, so they are
 * strings: '7' and not 7.
 */
const messageIds = async (server: ServerDesk, path: string) =>
  (await server.received(path)).map(({ query }) => query.message_id);

test('a learner finishes a talk from the Quibo tab, earns points, and sees the talk marked as learned', async ({
  page,
  signIn,
}) => {
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  // A locator searches anew each time it is used, so the same one finds the card again after the
  // talk, when it carries its mark.
  const card = page.getByRole('button', { name: /Gọi đồ uống với Nora/ });
  await card.click();
  await button(page, 'Bắt đầu').click();

  // Each reply must appear before the next take starts, which ties every turn to its own answer.
  // Only the takes run at normal speed.
  for (const said of ['Sure! One iced latte.', 'No problem.', 'Have a lovely day!']) {
    await expect(record(page)).toBeEnabled();
    await setClock(page, 'real');
    await record(page).click();
    await button(page, 'Dừng ghi âm').click({ delay: 2000 });
    await setClock(page, 'fast');
    await expect(page.getByText(said)).toBeVisible();
  }
  await button(page, 'Xem kết quả').click();
  await button(page, 'Tiếp tục').click();
  await expect(text(page, 'Thật tuyệt vời!')).toBeVisible();
  await button(page, 'Về màn chính').click();
  await expect(card.getByText('ĐÃ HỌC')).toBeVisible();
});

test('a learner finishes a talk in a lesson, from its tooltips to the next step', async ({
  page,
  server,
  study,
}) => {
  // The suggest id 3 is the one the first hint must ask for.
  await server.answerWith(OPENING, {
    conversation_id: 55,
    bot_suggest_message_id: 3,
    messages: [line('Hello!'), line('What do you drink?'), line('Tea or coffee?')],
  });
  await server.answerWith(HINT, { content: 'Tea, please.' });
  await server.answerWith(TURN, heard('i like tea'));
  await server.answerWith(ANSWER, { messages: [line('Bye!', { is_finish_message: true })] });

  // The recording of the second message is missing at the first two requests. The third request gets it, but
  // only after `isReady`. Until then, the message must not appear.
  const looks: string[] = [];
  // The promise runs its callback at once, so `isReady` already holds the real `resolve` when the
  // test goes on. The empty function only gives the variable a value before that.
  let isReady = () => {};
  const ready = new Promise<void>((resolve) => {
    isReady = resolve;
  });
  // Only the second message matches, since its text starts with 'What'. The recordings of the
  // other two load without passing through this handler.
  await page.route(/hello\.mp3\?line=What/, async (route) => {
    looks.push(route.request().headers().authorization ?? 'nobody');
    // The length is read after the push: it is 1 and 2 for the requests that fail, and 3 for the
    // one that waits. Any later request would pass at once, because `ready` stays resolved.
    if (looks.length < 3) return route.fulfill({ status: 404 });
    await ready;
    return route.continue();
  });

  const tooltips = {
    show_instruction_tooltip: true,
    is_show_translate_button: true,
    is_show_translate_tooltip: true,
  };
  // The plain step behind the talk gives the lesson somewhere to go, so the test can see that the
  // talk was left.
  await study.open([step('GPT_PRODUCE', { ...topic, ...tooltips }), plainStep], {
    isSignedIn: true,
  });
  await button(page, 'Bắt đầu').click();
  for (const words of [/^Khi chưa biết diễn đạt/, /^Đọc kỹ tình huống/]) {
    const tip = page.getByText(words);
    await expect(tip).toBeVisible();
    // The conversation must not be requested while a tooltip is still open, or the tutor would
    // begin behind it.
    expect(await server.received(OPENING)).toEqual([]);
    // A tooltip ignores taps just after it has appeared.
    await expect(async () => {
      await page.touchscreen.tap(180, 200);
      await expect(tip).toBeHidden({ timeout: 500 });
    }).toPass();
  }

  await expect(text(page, 'Hello!')).toBeVisible();
  await expect(record(page)).toBeEnabled();
  // By the third request, the recording is held back by the route. Checking earlier that the
  // message is hidden would prove little, since it might just not have been due yet.
  await expect.poll(() => looks.length).toBe(3);
  await expect(text(page, 'What do you drink?')).toBeHidden();
  isReady();
  await expect(text(page, 'What do you drink?')).toBeVisible();
  // Being in the viewport asks for more than being visible: the chat must have scrolled down to
  // its newest message.
  await expect(text(page, 'Tea or coffee?')).toBeInViewport();
  // The set reduces any number of requests to their distinct values. A single 'nobody' means that
  // none of them carried an authorization header.
  expect(new Set(looks)).toEqual(new Set(['nobody']));

  await button(page, 'Gợi ý').click();
  await expect(text(page, 'Tea, please.')).toBeInViewport();
  await say(page);
  await expect(text(page, 'I like tea')).toBeVisible();
  // A hint belongs to the turn it was requested for and disappears once the learner has spoken.
  await expect(text(page, 'Tea, please.')).toBeHidden();
  await expect(text(page, 'Bye!')).toBeInViewport();
  // 7 is the `group_bot_message_id` from the reply to the recording, so the answer is requested
  // for exactly that turn.
  expect(await messageIds(server, ANSWER)).toEqual(['7']);
  // The next hint is only requested once the reply is visible.
  await expect.poll(() => messageIds(server, HINT)).toEqual(['3', '8']);

  await button(page, 'Xem kết quả').dblclick();
  await expect(nextQuestion(page)).toBeVisible();
  // The result button was pressed twice, yet one save is expected.
  await expect.poll(() => server.received(SAVE)).toHaveLength(1);
});

test('a talk in a lesson continues after an empty reply, interrupted takes, and a lost connection', async ({
  page,
  context,
  server,
  study,
}) => {
  // Messages without a recording appear without waiting for any voice, which keeps these talks
  // short.
  await server.answerWith(OPENING, { conversation_id: 55, messages: [{ content: 'Hello!' }] });
  await server.answerWith(TURN, heard('i like tea'));
  // An empty list is a successful response with nothing to show. The app has to report an error
  // and let the learner speak again.
  await server.answerWith(ANSWER, { messages: [] });
  await study.open([step('GPT_PRODUCE', topic), plainStep], { isSignedIn: true });
  await button(page, 'Bắt đầu').click();
  await say(page);
  await expect(text(page, 'Đã có lỗi xảy ra, bạn thử lại sau nha!')).toBeVisible();

  // Two windows that can open over a running take. The second text is a pattern because only its
  // beginning is compared.
  const covers = [
    { opener: 'Đóng', window: 'Bạn thực sự muốn thoát?' },
    { opener: 'Báo lỗi', window: /^Bạn đang gặp lỗi/ },
  ];
  for (const { opener, window } of covers) {
    await record(page).click();
    await expect(button(page, 'Dừng ghi âm')).toBeVisible();
    // Opening the window has to end the take, and closing it with Escape has to return to a talk
    // that can still record.
    await button(page, opener).first().click();
    await expect(page.getByText(window)).toBeVisible({ timeout: 20_000 });
    await expect(button(page, 'Dừng ghi âm')).toBeHidden();
    await page.keyboard.press('Escape');
    await expect(page.getByText(window)).toBeHidden();
  }
  // Replaces the empty reply set above, so the next turn can end the talk.
  await server.answerWith(ANSWER, { messages: [{ content: 'Bye!', is_finish_message: true }] });
  await say(page);
  await expect(text(page, 'Bye!')).toBeVisible();
  // Four takes were started, but only the first and the last were stopped by the learner. The two
  // that a window interrupted must not be sent.
  expect(await server.received(TURN)).toHaveLength(2);

  // The connection is cut before the talk ends, so its save can't get through. The lesson must
  // move on all the same, and the save must follow by itself once the connection is back.
  await context.setOffline(true);
  await button(page, 'Xem kết quả').click();
  await expect(nextQuestion(page)).toBeVisible();
  await expect(page.getByText('Chưa lưu được tiến trình học của bạn')).toBeVisible();
  await context.setOffline(false);
  // Comparing with a list of one also checks its length: the delayed save arrives once, not
  // several times.
  await expect.poll(study.saves, { timeout: 15_000 }).toMatchObject([{ lesson_detail_id: 1 }]);
});

test('after two failed takes, a learner can continue, and no microphone stays open', async ({
  page,
  server,
  study,
}) => {
  // This runs in the page before the app's own scripts, so the app can only get a microphone
  // through the wrapper. Each track it receives is noted on `window`, where the test can read it.
  // A full page load would start a new, empty list.
  await page.addInitScript(() => {
    const { mediaDevices } = navigator;
    // `getUserMedia` has to be called on its own object. Without `bind`, the stored function would
    // lose it and throw.
    const open = mediaDevices.getUserMedia.bind(mediaDevices);
    const tracks: MediaStreamTrack[] = [];
    Object.assign(window, { tracks });
    mediaDevices.getUserMedia = async (wanted) => {
      const stream = await open(wanted);
      tracks.push(...stream.getTracks());
      return stream;
    };
  });
  // A stopped track changes from 'live' to 'ended', so the count is the number of microphones
  // still open.
  const openTracks = () =>
    page.evaluate(
      () =>
        (window as unknown as { tracks: MediaStreamTrack[] }).tracks.filter(
          ({ readyState }) => readyState === 'live',
        ).length,
    );

  await server.answerWith(OPENING, { conversation_id: 55, messages: [{ content: 'Hello!' }] });
  // No `times` is given, so the second take fails like the first and the talk reaches its FINISH
  // message.
  await server.answer(TURN, { httpStatus: 500, body: {} });
  await study.open([step('GPT_PRODUCE', topic), plainStep], { isSignedIn: true });
  await button(page, 'Bắt đầu').click();
  await say(page);
  await expect(text(page, 'Mình chưa nghe rõ.')).toBeVisible();
  await say(page);
  await expect(text(page, 'Mình dừng ở đây nhé.')).toBeInViewport();
  await expect(button(page, 'Xem kết quả')).toBeInViewport();
  // After the second failure no further take is offered; the result button is the way on.
  await expect(record(page)).toBeHidden();

  await button(page, 'Đóng').click();
  await button(page, 'Học tiếp').click();
  // The window must be gone before going back. Otherwise the step back could meet the old window
  // instead of opening a new one.
  await expect(button(page, 'Học tiếp')).toBeHidden();
  await page.goBack();
  await button(page, 'Tạm dừng').click();
  await expect(nextQuestion(page)).toBeVisible();
  expect(await openTracks()).toBe(0);
});

test('a talk that continues another one leads to the Quibo tab at its end', async ({
  page,
  server,
  study,
}) => {
  const bye = { messages: [{ content: 'Bye!', is_finish_message: true }] };
  await server.answerWith(OPENING, { conversation_id: 55, messages: [{ content: 'Hello!' }] });
  // The first talk's closing message leads to a button that starts this second conversation. Its
  // id 56 tells the turns of the two apart.
  await server.answerWith('/extend_paragraph_conversation', {
    conversation_id: 56,
    messages: [line('Tell me more.')],
  });
  await server.answerWith(TURN, heard('i like tea'));
  await server.answerWith(ANSWER, bye);
  const extended = { ...topic, extend_paragraph_topic_id: 77 };
  await study.open([step('GPT_PRODUCE', extended), plainStep], { isSignedIn: true });
  await button(page, 'Bắt đầu').click();
  await say(page);
  await button(page, 'Tiếp tục').click();

  await expect(text(page, 'Tell me more.')).toBeVisible();
  await expect(text(page, 'TÌNH HUỐNG')).toBeHidden();
  await say(page);
  await button(page, 'Xem kết quả').click();
  // The lesson still has a plain step left, but a continued talk must end on the Quibo tab
  // instead.
  await expect(page.getByRole('tab', { name: 'Quibo', selected: true })).toBeVisible();

  // The details of a turn travel as a JSON string in one field of the body, so they need parsing
  // before they can be compared.
  const turns = (await server.received(TURN)).map(({ body }) =>
    JSON.parse((body as { conversation_message: string }).conversation_message),
  );
  // The second turn names 55 as its topic, the id of the first conversation, and not the 77 that
  // made the talk extendable.
  expect(turns).toMatchObject([
    { conversation_id: 55, ai_lumora_topic_id: 31 },
    { conversation_id: 56, ai_lumora_topic_id: 55 },
  ]);
});

test('a talk in a learner’s own situation ends with its result', async ({
  page,
  server,
  signIn,
}) => {
  // A learner's own situation uses its own set of paths, but replies of the same shape as the
  // other talks.
  const own = '/gpt_personalization/conversation';
  await server.answerWith('/suggest_topics', {});
  await server.answerWith(`POST ${own}`, {
    conversation_id: 9,
    bot_suggest_message_id: 3,
    messages: [line('This soup is too salty!')],
  });
  await server.answerWith(`${own}/suggest`, { content: 'I am so sorry.' });
  await server.answerWith(`${own}/chat_audio`, heard('i am sorry'));
  // The reply has two messages and the second one ends the talk, so no other turn may start after
  // it.
  const bye = [line('Thank you.'), { content: 'Bye!', is_finish_message: true }];
  await server.answerWith(`${own}/chat`, { messages: bye });
  await server.answerWith('/gpt_personalization/summary', {});
  await signIn();
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quibo' }).click();
  await button(page, 'Tạo tình huống').click();
  await page.getByLabel('Nhân vật của tôi').fill('Đầu bếp');
  await page.getByLabel('Nhân vật AI').fill('Khách');
  await page.getByLabel('Tình huống', { exact: true }).fill('Khách chê món phở quá mặn');
  await button(page, 'TẠO TÌNH HUỐNG').click();

  await expect(text(page, 'This soup is too salty!')).toBeVisible();
  // The text the learner typed can occur more than once on the page, and the last place is the one
  // that must be in view.
  await expect(text(page, 'Khách chê món phở quá mặn').last()).toBeInViewport();
  await setClock(page, 'real');
  await say(page);
  await expect(text(page, 'Thank you.')).toBeVisible();
  await expect(record(page)).toBeDisabled();
  await button(page, 'Hoàn thành').click();
  await expect(text(page, 'Thật tuyệt vời!')).toBeVisible();
});
