/** @jest-environment node */
import type { LessonData } from '../../../../src/features/study/study-lessons/records';
import type { SaleOpening, SaleTurn } from '../../../../src/features/talks/sales-talk/requests';
import type { BotMessage } from '../../../../src/features/talks/voice-chat/records';
import { ask } from '../../../core/ask';
import { openLearners } from '../../../core/learners';
import { earFor, sendTake } from '../../../speech/send-take';

/**
 * The seller's bot shares its id with the lesson, so the survey test also uses this number to load
 * the lesson.
 */
const BOT = 703;
const TOKEN = 'lan';
const learners = openLearners();
learners.add({ token: TOKEN, profile: { username: 'Lan' } });

/**
 * The API prefix goes in at the first space, so `POST a/b` becomes `POST /kivo/api/v1/a/b`.
 */
const reply = async (route: string, body = {}) =>
  (await ask(learners, route.replace(' ', ' /kivo/api/v1/'), TOKEN, body)).body;

const open = async () =>
  (await reply('POST bot_assistant/conversation', { bot_assistant_id: BOT })).data as SaleOpening;

/**
 * Leaving out `heard` makes the take a silent one.
 */
const say = async ({ conversation_id }: SaleOpening, heard?: string) =>
  (await sendTake(learners, {
    path: 'bot_assistant/chat_audio',
    token: TOKEN,
    turn: { conversation_id, bot_assistant_id: BOT },
    ear: earFor(heard),
  })) as { status: number; data: SaleTurn };

const answer = async ({ bot_message_id: id }: SaleTurn) =>
  (await reply(`GET bot_assistant/chat?message_id=${id}`)).data as BotMessage;

it('continues after anything that the learner says, but not after silence', async () => {
  const talk = await open();
  // A silent take gets no `bot_message_id`, so the talk stays at the first question and the loop
  // below starts there.
  expect((await say(talk)).data).toMatchObject({ content: '' });

  const heard = [];
  const endings = [];
  // The talk has three questions and a goodbye, at places 0 to 3. Fetching the reply, not sending
  // the take, moves it on, so each round needs both calls. The third reply is place 3, hence the
  // single `true` at the end.
  for (const said of ['How about two dollars?', 'Bananas!', 'Yes, please.']) {
    const { data: turn } = await say(talk, said);
    heard.push(turn.content);
    const message = await answer(turn);
    // The app requests the reply again if it was lost.
    expect((await answer(turn)).content).toBe(message.content);
    endings.push(message.is_finish_message);
  }
  expect(heard).toEqual(['How about two dollars?', '…', 'Yes, please.']);
  expect(endings).toEqual([false, false, true]);
  // The goodbye has no likely answers, so a further take is refused.
  expect((await say(talk, 'Yes, please.')).status).toBe(201);
});

it('refuses turns in an old talk after the learner has opened a new one', async () => {
  const talk = await open();
  // This replaces the stored talk with one under a higher id, which the old `conversation_id` no
  // longer matches.
  await open();
  expect((await say(talk, 'Yes, please.')).status).toBe(201);
});

it('asks for the survey only until the learner has seen it', async () => {
  const isAsked = async () => {
    const lesson = (await reply(`GET communicate/lesson_detail_data?lesson_id=${BOT}`)).data;
    return (lesson as LessonData).lesson_details?.[0]?.data;
  };
  expect(await isAsked()).toEqual({ bot_id: BOT, is_show_survey: true });
  await reply('POST communicate/save_popup', { popup_type: 'SALE_PRODUCE_SURVEY' });
  expect(await isAsked()).toEqual({ bot_id: BOT, is_show_survey: false });
});
